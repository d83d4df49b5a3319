/*
 * Calls the menu component directly, without its scene: the entries to the friends' pages must
 * report a lost network, SetFriends must list known friends, and GetCode must bring a new token.
 * Make hangs the component on an object that is already switched off. Reachability is shared by
 * the whole program, so the fixture's destructor turns it on again for the tests that follow.
 */
#include "engine/Web.h"
#include "menu/MainMenuUpdated.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

namespace {

using ZARN_QOX::MainMenuUpdated;

class Entries : public PlayerState {
 protected:
  static MainMenuUpdated& Make() {
    Object& object = Object::Make("Menu");
    object.Activate(false);
    return object.Add<MainMenuUpdated>();
  }
  ~Entries() override { engine::Web::SetReachable(true); }
  MainMenuUpdated& home = Make();
};

}  // namespace

TEST_F(Entries, ToFriendsSayWhenThereIsNoNetwork) {
  int said = 0;
  manager.NoInternetPopUp.Add(&manager, [&] { ++said; });
  engine::Web::SetReachable(false);
  int pressed = 0;
  // The count is compared after each of the eight calls, so an entry that stays silent or speaks
  // twice fails at its own turn.
  for (const auto open :
       {&MainMenuUpdated::CheckOpenChallengeFriendsListPanel, &MainMenuUpdated::CheckOpenUserProfilePage,
        &MainMenuUpdated::CheckOpenUserFriendsPage, &MainMenuUpdated::CheckOpenUserFriendsRequestPage,
        &MainMenuUpdated::CheckOpenUserRankPage, &MainMenuUpdated::CheckOpenBorrowCoinPage,
        &MainMenuUpdated::CheckOpenDonateCoinPage, &MainMenuUpdated::CheckOpenChatPage}) {
    (home.*open)();
    EXPECT_EQ(said, ++pressed);
  }
}

TEST_F(Entries, NameTheFriendsWhoAreKnown) {
  auto& friends = ZARN_QOX::QMUserProfileData::PlayerFriends;
  for (const char* id : {"OLE", "ADA"}) friends.Set(id, "");
  const List<std::string> named = home.SetFriends();
  ASSERT_EQ(named.Count(), 2);
  EXPECT_EQ(named[0] + named[1], "OLEADA");
  // The list is static and would carry OLE and ADA into later tests.
  friends.Clear();
}

TEST_F(Entries, BringAFreshCodeForOtherServices) {
  using UTF::UtilityData::Token;
  Token.clear();
  home.GetCode();
  // The token arrives some frames after the call; 100 frames of 0.02 give it 2 seconds at most.
  for (int frame = 0; frame < 100 && Token.empty(); ++frame) engine::Loop::Frame(0.02);
  const std::string first = Token;
  EXPECT_FALSE(first.empty());
  home.GetCode();
  for (int frame = 0; frame < 100 && Token == first; ++frame) engine::Loop::Frame(0.02);
  EXPECT_NE(Token, first);
}
