/*
 * Checks the order of the chapters' cards in the menu, the average rating read from a reply, and
 * that odd names of mini-games remove no files. The fixture keeps a hidden MainMenuUpdated and a
 * row beside it; cards are children of the row, so sorting shows in the order of its children,
 * which Names strings together.
 */
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "menu/ChapterRatingManager.h"
#include "menu/MainMenuUpdated.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

namespace {

using ZARN_QOX::EnumLevelCategory;
using ZARN_QOX::MainMenuUpdated;

class ChapterOrder : public PlayerState {
 protected:
  static MainMenuUpdated& Make() {
    Object& object = Object::Make("Menu");
    object.Activate(false);
    return object.Add<MainMenuUpdated>();
  }
  Ref<Object> Card(const char* name) { return Object::Make(name, &row); }
  std::string Names() const {
    std::string names;
    for (const Ref<Object>& card : row.Children()) names += card->Name();
    return names;
  }

  MainMenuUpdated& home = Make();
  Object& row = Object::Make("row");
};

}  // namespace

// a and d are for experts, b is easy, c and e lie between; f was opened early, g is still being written.
TEST_F(ChapterOrder, FollowsAgeOrDifficulty) {
  using namespace ZARN_QOX;
  constexpr std::pair<const char*, EnumLevelCategory> chapters[] = {
      {"a", QM1}, {"b", QM3}, {"c", QM2}, {"d", QM4}, {"e", QM46}};
  for (const auto& [name, chapter] : chapters) home.MysteryObjs.Add({chapter, Card(name)});
  home.EarlyAceesRectTransforms.Add(Card("f"));
  home.CommingSoonRectTransforms.Add(Card("g"));
  constexpr const char* orders[] = {"abcdefg", "adcebfg", "bceadfg", "edcbafg"};
  // The cards were made in the order "abcdefg", which is also orders[0]; 0 comes last so that it
  // has to undo the sorting before it. In all four orders f and g stay at the end.
  for (const int order : {3, 1, 2, 0}) {
    home.DropChat(order);
    EXPECT_EQ(Names(), orders[order]);
    EXPECT_EQ(player.sortState, order);
  }
  // The table ends at 3; a number beyond it leaves the player with order 0.
  home.DropChat(4);
  EXPECT_EQ(player.sortState, 0);
  // Who has completed ten levels finds the early ones among the others.
  home.MysteryObjs.Add({QM5, home.EarlyAceesRectTransforms[0]});
  // With ten levels done, f counts among the chapters: it was added to them last, so order 3, the
  // reverse of adding, puts it first, and only g stays at the end.
  for (int i = 0; i < 10; ++i) map.QM46LevelCompleted[i] = 3;
  home.DropChat(3);
  EXPECT_EQ(Names(), "fedcbag");
}

// A reply that makes no sense costs one line in the log, and the figure stays.
TEST(ChapterRating, IsOnlyTakenFromAWholeReply) {
  Object& object = Object::Make("ratings");
  auto& ratings = object.Add<ZARN_QOX::ChapterRatingManager>();
  ratings.getratingUrl = "local:stars";
  // The handler captures this by reference and so answers with the reply of the current round;
  // "404" turns it into a failure, though the status stays 200.
  std::string body;
  engine::Web::Serve("local:stars", [&](const std::string& address, const engine::Web::Form&) {
    EXPECT_EQ(address, "local:stars?chapter_id=45");
    return engine::WebAnswer{body == "404" ? engine::WebResult::HttpError : engine::WebResult::Success, 200, body,
                             "no such page"};
  });
  // One error for each reply that fails, in the order of the table: the 404, the piece of HTML and
  // null. An object without an average is no failure and counts as 0.
  ExpectError("Error: no such page");
  ExpectError("Exception while parsing JSON: ");
  ExpectError("Error parsing JSON response");
  constexpr std::pair<const char*, const char*> replies[] = {{R"({"average":4.25})", "4.25"},
                                                             {R"({"average":0})", "0"},
                                                             {"{}", "0"},
                                                             {"404", "failed"},
                                                             {"<html>", "failed"},
                                                             {"null", "failed"}};
  for (const auto& [reply, heard] : replies) {
    body = reply;
    std::string answers;
    ratings.FetchChapterRating(
        45, [&](float average) { answers += engine::ToText(average); },
        [&](const std::string&) { answers += "failed"; });
    // Five frames of 0.05 seconds give the reply time to arrive. Answers are strung together, so a
    // second callback would show as well.
    for (int frame = 0; frame < 5; ++frame) engine::Loop::Frame(0.05);
    EXPECT_EQ(answers, heard) << reply;
  }
}

// Names come out of a scene, which may have been downloaded.
TEST_F(ChapterOrder, NamesThatLeadElsewhereRemoveNothing) {
  engine::Files::Write("Bundles/QM902/data", "level");
  engine::Files::Write("CustomGames/bubbles", "game");
  player.DontShowMiniGame = true;
  ExpectError("is no name for a mini-game");
  // Joined to a folder, the first two mean that folder itself, ".." the one above it, and the last
  // two something beside it.
  for (const char* name : {"", ".", "..", "../Bundles", "../CustomGames/bubbles"}) {
    const auto game = home.offlineGameStatuses.Add(Shared<MainMenuUpdated::OfflineGameStatus>::New(
        MainMenuUpdated::OfflineGameStatus{.bundleName = name, .isCustomGames = true}));
    home.SetOfflineCurrentGame(game, true);
    EXPECT_TRUE(engine::Files::Exists("Bundles/QM902/data")) << name;
    EXPECT_TRUE(engine::Files::Exists("CustomGames/bubbles")) << name;
  }
}
