#include "engine/Numbers.h"
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"

// "Pairs" is game 1, "Sharp eyes" game 5: there one mistake turns back all cards.

namespace {

// Chance has dealt places and pictures, but the cards of a pair are always called "card3a" and "card3b".
std::string Card(int pairs, const std::string& name) { return "pairs" + engine::ToText(pairs) + "/card" + name; }

MiniGame::Moves Solution(int pairs) {
  MiniGame::Moves moves;
  for (int pair = 1; pair <= pairs; ++pair)
    for (const char* which : {"a", "b"}) moves.push_back({Card(pairs, engine::ToText(pair) + which)});
  return moves;
}

// The open cards of a board of three pairs
std::string OpenCards(MiniGame& game) {
  std::string open;
  for (const char* card : {"1a", "1b", "2a", "2b", "3a", "3b"})
    if (game.Read(Card(3, card) + ": QM_Common::Earn_Coins_P1::Point.isOpened") == "true")
      open += std::string(open.empty() ? "" : " ") + card;
  return open;
}

std::string Pictures(MiniGame& game) { return game.Read("QM_Common::Earn_Coins_P1::Manager.randomCatagory"); }

}  // namespace

TEST(Pairs, AreFoundOnTenBoardsInARow) {
  MiniGame game(1);
  for (const int pairs : {2, 3, 4, 5, 6, 7, 8, 9, 10, 12}) {
    game.Picture("board" + engine::ToText(game.Level()));
    game.Win("boards", Solution(pairs));
  }
  EXPECT_EQ(game.Read("stars/number: Text.text"), "540");  // the table's 135, each four times
  game.Reopen();
  game.WaitFor("pairs2/card1a");
  EXPECT_EQ(game.Level(), 11);
  EXPECT_EQ(Pictures(game), "ColorOnly");
}

// Whoever knows where the cards lie doesn't wait until the first has turned.
TEST(Pairs, AreOpenedHoweverFastTheyArePressed) {
  MiniGame game(5);
  game.WaitFor("pairs3/card1a");
  const auto pressAll = [&game] {
    for (const char* card : {"1a", "1b", "2a", "2b", "3a", "3b"}) game.Click(Card(3, card));
  };
  pressAll();
  EXPECT_EQ(OpenCards(game), "1a");
  pressAll();  // again, since they still lie there
  game.Wait(3);
  EXPECT_EQ(OpenCards(game), "1a 1b 2a 2b 3a 3b");
}

TEST(Pairs, TurnBackAfterAMistake) {
  for (const auto& [number, left] : {std::pair{1, "1a 1b 2b"}, {5, "2b"}}) {
    MiniGame game(number);
    game.GoTo(number == 1 ? 2 : 1);  // three pairs
    game.WaitFor("pairs3/card1a");
    game.Play("boards", {{"card1a"}, {"card1b"}, {"card2a"}});
    game.Click("pairs3/card3a");
    game.Click("pairs3/card2b");  // it waits until those are gone
    game.Wait(0.5f);
    game.Picture("mistake" + engine::ToText(number));
    EXPECT_EQ(OpenCards(game), "1a 1b 2a 3a");
    game.Wait(1.5f);
    EXPECT_EQ(OpenCards(game), left);
  }
}

TEST(Pairs, GoOnBehindTheHundredthLevel) {
  MiniGame game(5);
  game.GoTo(100);
  game.WaitFor("pairs12/card1a");
  game.Win("boards", Solution(12));
  EXPECT_EQ(game.Level(), 101);
  EXPECT_EQ(Pictures(game), "SymbolColorOnly");
  game.Win("boards", Solution(3));
}

// The game as it is packed for players: nothing is missing.
TEST(Pairs, AreFetchedFromHomeAndLeadBack) {
  Player game("NewMainMenu");
  ChangePlayer(game, AnswerHome);
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  game.WaitFor("giftTray/frame/entrances/earn");
  game.Click("giftTray/frame/entrances/earn");
  game.WaitFor("earned/picker/upper/game5");
  EXPECT_EQ(game.Read("game5/times: Picture.picture"), "art/minigames/times-4.png") << "a level's stars";
  game.Click("earned/picker/upper/game5");
  game.WaitFor("rules/paper/ok");
  game.Click("rules/paper/ok");
  game.Play("boards", Solution(3));
  game.Click("won/paper/home");
  for (const char* const step : {"page/home", "Home/entrances/gifts"}) {
    game.WaitFor(step);
    game.Click(step);
  }
  game.WaitFor("giftTray/frame/entrances/earn");
  game.Click("giftTray/frame/entrances/earn");
  game.WaitFor("earned/picker/upper/game5");
  game.Click("earned/picker/upper/game5");
  game.WaitFor("frame/home");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("frame/level/number: Text.text"), "2");
  EXPECT_EQ(game.Read("host/QM Earn Coin Manager/Hub Canvas/stars/number: Text.text"), "20");
}
