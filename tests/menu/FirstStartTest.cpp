/*
 * Goes through the title, the terms and the choice of a language, then starts again to see what
 * was kept. Accepting the terms is what ends the first start; the language lasts only after its
 * page is confirmed with continue.
 */
#include "engine/Numbers.h"
#include "tests/Player.h"

// The very first start asks for the terms and a language; later ones lead straight home.

namespace {

constexpr const char* home = "Home/play";
std::string WordAtHome(Player& game) { return game.Read(std::string(home) + "/label: Text.text"); }

class FirstStart : public testing::Test {
 protected:
  Player game;
  // Languages count from 1 and slots from 0, so language 3 presses slot[2]. It stops before
  // continue, which lets a test confirm the choice or kill the game first.
  void AgreeAndChoose(int language) {
    game.WaitFor("title/accept");
    game.Click("title/accept");
    const std::string slot = "pages/language/frame/slot[" + engine::ToText(language - 1) + "]";
    game.WaitFor(slot);
    game.Click(slot);
  }
};

}  // namespace

TEST_F(FirstStart, SpeaksTheChosenLanguageFromThenOn) {
  AgreeAndChoose(3);
  EXPECT_EQ(game.Read("pages/language/frame/title: Text.text"), "Langue");
  EXPECT_EQ(game.Read("pages/language/frame/continue/label: Text.text"), "Continuer");
  game.Picture("languages");
  game.Click("pages/language/frame/continue");
  game.WaitFor(home);
  game.Wait(0.1f);
  EXPECT_EQ(WordAtHome(game), "Jouer");
  game.Kill();
  game.Wait(0.5f);
  EXPECT_TRUE(game.IsActive("Home")) << "nobody waits for the splash twice";
  game.WaitFor(home);
  game.Wait(0.1f);
  EXPECT_EQ(WordAtHome(game), "Jouer");
}

TEST_F(FirstStart, IsOverOnceTheTermsAreAccepted) {
  AgreeAndChoose(4);
  game.Kill();  // nothing is confirmed yet
  game.WaitFor(home);
  game.Wait(0.1f);
  // Language 4 is German and would say "Spielen"; "Play" shows that the unconfirmed choice was
  // dropped.
  EXPECT_EQ(WordAtHome(game), "Play");
}

TEST_F(FirstStart, ShowsWhatIsStoredBeforeAnybodyAgrees) {
  for (const char* moment : {"dark", "lights", "name"}) {
    game.Wait(0.5f);
    game.Picture(moment);
  }
  game.WaitFor("title/terms");
  game.Picture("title");
  game.Click("title/terms");
  game.WaitFor("pages/privacy/frame/close");
  game.Picture("terms");
  game.Click("pages/privacy/frame/contact");
  EXPECT_TRUE(game.OpenedAddress().starts_with("mailto:support@canvora.example?cc="));
  game.Click("pages/privacy/frame/close");
  game.WaitFor("title/accept");
  // Reading the terms is not agreeing to them, so the title has to ask again.
  game.Reopen();
  game.WaitFor("title/accept");
}
