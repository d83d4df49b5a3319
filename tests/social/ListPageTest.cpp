/*
 * Checks that a list page shows itself busy while its rows are fetched and is free again
 * afterwards, also when the filling is cut off. NoticeBoard plays the page: its routine holds a
 * ListPage for as long as it runs, and the busy flag and the signs follow that lifetime.
 */
#include "social/ListPage.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "tests/engine/Frames.h"

namespace {

struct NoticeBoard : engine::Component {
  bool isBusy = false;
  int rows = 0;
  engine::Routine Fill() {
    Object& page = Owner();
    ZARN_QOX::ListPage list(
        {page.FindChild("list"), page.FindChild("pattern"), page.FindChild("sign"), page.FindChild("note")}, isBusy);
    co_await engine::Seconds(1);
    for (int i = 0; i < rows; ++i) list.Add().SetName("row " + engine::ToText(i));
  }
};
COMPONENT(NoticeBoard)

}  // namespace

TEST(ListPage, IsFreeAgainHoweverItsFillingEnds) {
  Object& page = Object::Make("page");
  for (const char* part : {"list", "pattern", "sign", "note"}) Object::Make(part, &page).Activate(false);
  Object& list = *page.FindChild("list");
  const auto shown = [&](const char* part) { return page.FindChild(part)->IsSetActive(); };
  auto& board = page.Add<NoticeBoard>();
  Frames(1);
  for (const int rows : {2, 0, 3}) {
    board.rows = rows;
    board.Start(board.Fill());
    EXPECT_TRUE(board.isBusy && shown("sign") && !shown("note"));
    EXPECT_EQ(list.ChildCount(), 0);
    Frames(15);
    EXPECT_TRUE(!board.isBusy && !shown("sign"));
    EXPECT_EQ(shown("note"), rows == 0);
    EXPECT_EQ(list.ChildCount(), rows);
  }
  // The pattern is switched off, yet rows made from it are on.
  EXPECT_TRUE(list.Child(2).IsSetActive());
  board.Start(board.Fill());
  // Switching the page off ends the routine inside its wait, before a row is added, and that too
  // must free the flag and the sign.
  page.Activate(false);
  EXPECT_TRUE(!board.isBusy && !shown("sign"));
}
