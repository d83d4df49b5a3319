/*
 * Serves update notices from within the test and checks which of them make the game note a newer
 * version. Each notice is read by a PlayStoreUpdate made for it, and the result is taken from the
 * player's record.
 */
#include "engine/Web.h"
#include "menu/PlayStoreUpdate.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

namespace {

class StoreUpdate : public PlayerState {
 protected:
  StoreUpdate() {
    engine::Web::Serve("local:connection", [](const std::string&, const engine::Web::Form&) {
      return engine::WebAnswer{engine::WebResult::Success, 204, "", ""};
    });
  }
  // What is noted when a new home scene has read this notice.
  bool Note(const std::string& notice) {
    // The answer holds a reference to the notice, so the waiting has to end before Note returns.
    engine::Web::Serve("local:promotion/UpdatePopUp.xml", [&](const std::string&, const engine::Web::Form&) {
      return engine::WebAnswer{engine::WebResult::Success, 200, notice, ""};
    });
    Object::Make("updates").Add<ZARN_QOX::PlayStoreUpdate>();
    Wait(3);
    return player.ischeckUpdate;
  }
};

}  // namespace

// The installed version is 1.
TEST_F(StoreUpdate, IsNotedOnceANewerVersionIsOut) {
  // In the second notice the first version, 0, counts and not the 9 after it. Fractions, words and
  // a number without its tag are no newer version either.
  for (const char* notice :
       {"<update><version>1</version></update>", "<update><version>0</version><version>9</version></update>",
        "<update/>", "<version>2.5</version>", "<version>new</version>", "2", ""})
    EXPECT_FALSE(Note(notice)) << notice;
  engine::Web::SetReachable(false);
  EXPECT_FALSE(Note("<version>2</version>"));
  engine::Web::SetReachable(true);
  // Spaces, line breaks and tags around the version don't matter.
  EXPECT_TRUE(Note("<update><android>\n <version> 2 </version></android></update>"));
}
