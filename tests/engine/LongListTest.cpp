/*
 * Checks a list that keeps objects only for the rows in view and uses them again while scrolling.
 * The scene is a window 300 high over a content that starts with one hidden row as the pattern.
 * Show hands over heights and a function that fills a row, and Seen reads the result back from the
 * objects on the screen.
 */
#include "engine/LongList.h"

#include <gtest/gtest.h>

#include <map>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Widgets.h"
#include "tests/OwnFolder.h"
#include "tests/engine/Finger.h"
#include "tests/engine/Frames.h"

using engine::LongList;

namespace {

constexpr const char* scene = R"json({ "objects": [
  { "name": "camera", "camera": true },
  { "name": "canvas", "canvas": {}, "children": [
    { "name": "list", "size": [200, 300], "picture": { "touch": true }, "clipping": true,
      "scrollView": { "content": "rows", "way": "Held" }, "longList": { "pattern": "rows/row" }, "children": [
        { "name": "rows", "size": [200, 10], "pivot": [0.5, 1], "anchors": [0.5, 1, 0.5, 1], "children": [
          { "name": "row", "active": false, "size": [200, 40], "text": true }] }] }] }] })json";

class LongLists : public testing::Test {
 protected:
  LongLists() {
    WriteFile("scenes/long.json", scene);
    engine::Scenes::Load("long");
    Frames(2);
    const Object& whole = *engine::Scenes::FindPath("canvas/list");
    list = whole.Get<LongList>();
    view = whole.Get<engine::ScrollView>();
    owner = &Object::Make("owner").Add<engine::Group>();
  }
  // Every tenth row is twice as high.
  void Show(int count) {
    list->Show(
        owner.Get(), count, [](int row) { return row % 10 == 0 ? 80.0f : 40.0f; },
        [this](int row, Object& item) {
          // Counts the fillings, so a test can tell rows that stay from rows that are written
          // again.
          ++filled;
          item.Get<engine::Text>()->Write(engine::ToText(row));
        });
    Frames(1);
  }
  // From above, with the height at which each begins.
  std::string Seen() {
    // A map, because the order of the children says nothing about their place once they are used
    // again; it sorts them by height.
    std::map<float, std::string> rows;
    const engine::Box window = view->WindowBox();
    for (const Ref<Object>& item : view->Content().Children()) {
      // Heights count upwards in the scene and downwards here. The first part is how far the
      // content is scrolled, and the rest leads from the top of the content to the upper edge of
      // the row.
      const float top = -(view->ContentBox().End().y - window.End().y) - item->LocalPosition().y - item->Size().y / 2;
      if (item->IsActive() && top < window.size.y && top + item->Size().y > 0)
        rows[top] = item->Get<engine::Text>()->Shown();
    }
    std::string all;
    for (const auto& [top, text] : rows) all += text + "@" + engine::ToText(std::lround(top)) + " ";
    return all;
  }
  Ref<LongList> list;
  Ref<engine::ScrollView> view;
  Ref<engine::Component> owner;
  int filled = 0;
};

}  // namespace

TEST_F(LongLists, HoldOnlyTheRowsThatAreSeen) {
  Show(100000);
  // 80 for the first row and 40 for each other one: row 6 begins at 280, the next would begin at
  // 320, below the window.
  EXPECT_EQ(Seen(), "0@0 1@80 2@120 3@160 4@200 5@240 6@280 ");
  view->SetVerticalPosition(0);
  Frames(1);
  // 0 is the lower end. The last row begins at 260 and ends with the window at 300.
  EXPECT_EQ(Seen(), "99992@-20 99993@20 99994@60 99995@100 99996@140 99997@180 99998@220 99999@260 ");
  finger::Press({0, 0});
  finger::Move({0, -60});
  finger::Release({0, -60});
  // Out of 100000 rows, and the pattern is counted too.
  EXPECT_LT(view->Content().ChildCount(), 12);
  filled = 0;
  Frames(10);
  EXPECT_EQ(filled, 0) << "a row that stays is not filled again";
  // The list was near its end; with two rows left it must return to the top.
  Show(2);
  EXPECT_EQ(Seen(), "0@0 1@80 ");
  // The functions given to Show go with their owner. Scrolling afterwards must get by without
  // them, and the test passes if these frames run through.
  owner->Owner().Destroy();
  Frames(2);
  view->SetVerticalPosition(1);
  Frames(1);
}
