/*
 * Prepares a list for filling and settles its signs afterwards, bound to the lifetime of one
 * object: the constructor sets the caller's flag and empties the list, Add copies rows in, the
 * destructor clears the flag.
 */
#include "social/ListPage.h"

#include "engine/ScrollView.h"

namespace ZARN_QOX {

namespace {
void Show(const Ref<Object>& part, bool is) {
  if (part) part->Activate(is);
}
}  // namespace

ListPage::ListPage(Parts lent, bool& isBusy) : parts(std::move(lent)), isBusy(isBusy) {
  isBusy = true;
  Show(parts.loadingSign, true);
  Show(parts.emptyNote, false);
  while (parts.container->ChildCount() > 0) parts.container->Child(0).Destroy();
  if (auto* view = parts.container->GetInParents<engine::ScrollView>()) view->SetVerticalPosition(1);
}

ListPage::~ListPage() {
  isBusy = false;
  Show(parts.loadingSign, false);
  // The container may be gone by now, so it is tested before its rows are counted.
  Show(parts.emptyNote, parts.container && parts.container->ChildCount() == 0);
}

bool ListPage::IsFull() const { return parts.container->ChildCount() >= 100; }
Object& ListPage::Add() {
  Object& row = Object::Copy(*parts.pattern, parts.container.Get());
  row.Activate(true);
  return row;
}

}  // namespace ZARN_QOX
