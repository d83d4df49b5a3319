/*
 * Opens a list of the options over the canvas and lets a click in it choose one. OnClick only sets
 * a flag, and OnFrame then builds the list from the hidden pattern; shade holds it and so tells
 * whether it is open. A row closes the list before it chooses, so listeners of change find it
 * closed.
 */
#include "engine/DropDown.h"

#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "engine/Text.h"

COMPONENT(engine::DropDown)

namespace engine {

void DropDown::Choose(int place) {
  // With three options, 7 becomes 2 and -5 becomes -1; without options only -1 is left.
  place = Clamp(place, -1, options.Count() - 1);
  if (place == value) return;
  value = place;
  change.Raise(value);
}

void DropDown::SetClickable(bool is) {
  clickable = is;
  if (!is) Close();
}

void DropDown::OnClick(const PointerEvent&) { clicked = clickable; }

// Not within the click: what else hears it may still name the options.
void DropDown::OnFrame() {
  if (std::exchange(clicked, false)) Open();
  if (IsOpen() && Pointer::TakeBackPress()) Close();
}

void DropDown::OnLateFrame() { caption->Write(options.IsIndex(value) ? options[value] : ""); }
void DropDown::OnDisabled() { Close(); }

void DropDown::Open() {
  Close();
  Object* canvas = nullptr;
  // Goes on up to the root, so the outermost canvas is taken.
  for (Object* above = &Owner(); above; above = above->Parent())
    if (above->Get<Canvas>()) canvas = above;
  if (!canvas) throw std::logic_error(Owner().Path() + " lies on no canvas");
  int top = 0;
  for (const auto& inner : canvas->GetAllInChildren<Canvas>()) top = std::max(top, inner->DrawOrder());

  shade = Object::Make("open-list", canvas);
  shade->SetSize(canvas->Size());
  shade->Add<Canvas>().SetOrder(top);
  shade->Add<Picture>().SetAlpha(0);
  shade->Add<Button>().click.Add(this, &DropDown::Close);

  const Object& pattern = row->Owner();
  Object& list = Object::Copy(*pattern.Parent(), &Owner());
  // Taken before the move and set again after it, so the list keeps the size it had under the
  // owner.
  const Vector2 size = list.Size();
  list.SetParent(shade.Get());
  list.SetSize(size);
  Object& first = list.Child(pattern.Index());
  for (int place = 0; place < options.Count(); ++place) {
    Object& made = Object::Copy(first, &list);
    Ref<Text>(made.GetInChildren<Text>(true))->Write(options[place]);
    made.Get<Button>()->click.Add(this, [this, place] {
      Close();
      Choose(place);
    });
  }
  first.Destroy();
  list.Activate(true);
}

void DropDown::Close() {
  if (shade) shade->Destroy();
  shade = nullptr;
}

}  // namespace engine
