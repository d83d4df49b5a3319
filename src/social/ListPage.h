#pragma once
#include "engine/Object.h"

namespace ZARN_QOX {

// A list on a page while it is filled: the old rows are gone, it begins at its top, and the loading sign is shown.
// However the filling ends, also when the page is closed meanwhile, the sign goes, the page is free again, and an empty
// list shows its note.
//
//   if (IsRefreshing) co_return;
//   ListPage list({content, FriendTemplate, LoadingAnimation, NoFriendsText}, IsRefreshing);
//   const Reply reply = co_await WebExchange::Post(…);
//   for (…) list.Add<QMFriendUserProfile>().Init(this, …);
class ListPage {
 public:
  struct Parts {
    Ref<Object> container, pattern;          // the pattern of its rows lies elsewhere
    Ref<Object> loadingSign{}, emptyNote{};  // not every list has them
  };
  ListPage(Parts parts, bool& isBusy);
  ~ListPage();
  ListPage(const ListPage&) = delete;

  // More rows would stop the game while they are made. The next ones come when these are settled.
  bool IsFull() const;
  Object& Add();  // one more row
  template <class Row>
  Row& Add() {
    return *Add().template Get<Row>();
  }

 private:
  Parts parts;
  bool& isBusy;
};

}  // namespace ZARN_QOX
