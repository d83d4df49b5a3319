/*
 * Checks the list of friends that GetFriendsData hands out, by serving made-up answers in place of
 * the scripts, letting CheckQMUserProfile fetch them and comparing the result as one line of text.
 */
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "social/profiles/QMUserProfileData.h"
#include "tests/state/PlayerState.h"

using ZARN_QOX::QMUserProfileData;

// What other areas know of the player's friends, without any page.

namespace {

class FriendsData : public PlayerState {
 protected:
  FriendsData() {
    manager.userData.PlayerID = "A";
    manager.userData.IsPlayerUserCreated = true;
  }
  // Whatever the game sends to this script, it gets the same answer, until another call replaces
  // it.
  static void Answer(const char* script, engine::WebAnswer answer) {
    engine::Web::Serve(std::string("local:social/new/") + script + ".php",
                       [answer](const std::string&, const engine::Web::Form&) { return answer; });
  }
  std::string Known() {
    List<std::string> ids, names;
    List<int> faces;
    manager.GetFriendsData(ids, names, faces);
    std::string all;
    for (int i = 0; i < ids.Count(); ++i) all += ids[i] + names[i] + engine::ToText(faces[i]) + " ";
    return all;
  }
};

}  // namespace

TEST_F(FriendsData, KeepsWhatItCanReadOfEachFriend) {
  const std::string rest = "|--|--||--|--|1|--|--|2|--|--|Italy|--|--||--|--|";
  // C is complete. D breaks off before its face and is left out, as is the empty record after it.
  // B has "x" for a face and is kept with 0.
  Answer("getfriends",
         {engine::WebResult::Success, 200,
          "C|--|--|Cy|--|--|4" + rest + "|---|---|D|--|--|Di|---|---||---|---|B|--|--|Bo|--|--|x" + rest, ""});
  EXPECT_EQ(Known(), "");
  manager.CheckQMUserProfile();
  Wait(1);
  EXPECT_EQ(Known(), "CCy4 BBo0 ");
  Answer("getfriends", {engine::WebResult::Success, 200, "You Have No Friends", ""});
  manager.CheckQMUserProfile();
  Wait(1);
  EXPECT_EQ(Known(), "");
}

TEST_F(FriendsData, TakesNoErrorForFriends) {
  QMUserProfileData::PlayerFriends.Set("B", "B|--|--|Bo|--|--|1");
  // The body is divided like a friend's record, so only the failed result tells that it isn't one.
  Answer("getfriends", {engine::WebResult::HttpError, 500, "<html>|--|--|sorry|--|--|5", "500"});
  manager.CheckQMUserProfile();
  Wait(1);
  EXPECT_EQ(Known(), "");
}
