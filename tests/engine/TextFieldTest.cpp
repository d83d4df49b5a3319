/*
 * Plays a scene with two text fields as a player would, by clicks, typing and single keys, and
 * compares the text, the cursor's place and the calls that come out. Form wraps the played scene
 * and reads the fields; Reader notes the texts that it is handed.
 */
#include "engine/TextField.h"

#include "engine/Class.h"
#include "tests/Player.h"

using engine::Key;
using engine::Vector2;

namespace {

class Reader : public engine::Component {
 public:
  // The bar after each text shows how many calls came, not only what they said.
  std::string heard, sent;
  void Hear(std::string text) { heard += text + "|"; }
  void Send(std::string text) { sent += text + "|"; }
  FIELDS(heard, sent)
  OPERATIONS(Hear, Send)
};

class Form : public Player {
 public:
  Form() : Player("letter") {}
  std::string Name() { return Read("name: TextField.typed"); }
  std::string Id() { return Read("id: TextField.typed"); }
  void Press(std::initializer_list<Key> keys) {
    for (const Key key : keys) PressKey(key);
  }
};

}  // namespace

COMPONENT(Reader)

TEST(TextField, TakesWhatIsTypedWhileThePlayerIsInIt) {
  Form game;
  game.Type("too early");
  game.Click("name");
  game.Type("An");
  game.Type("n");
  game.PressKey(Key::Return);
  game.Type("a");
  EXPECT_EQ(game.Read("Reader.heard"), "An|Ann|Anna|");
  EXPECT_EQ(game.Read("Reader.sent"), "Ann|") << "the typing goes on";
  game.Click("id");
  game.Type("cdefg");
  EXPECT_EQ(game.Id(), "ABCD") << "capitals, and no more than there is room for";
  game.Click(Vector2{100, 100});
  game.Type("beside");
  game.Click("name");
  game.PressBack();
  game.Type("left");
  EXPECT_EQ(game.Name(), "Anna");
  EXPECT_TRUE(game.IsActive("id")) << "the back key has only ended the typing";
  game.PressBack();
  EXPECT_FALSE(game.IsActive("id"));
}

TEST(TextField, ChangesWhereTheCursorIs) {
  Form game;
  game.Click("name");
  game.Type("Zoë นี้");
  // The first Backspace takes the Thai letter with both its marks, the second the space; Left then
  // steps before the ë, which Delete removes.
  game.Press({Key::Backspace, Key::Backspace, Key::Left, Key::Delete});
  EXPECT_EQ(game.Name(), "Zo") << "letters go with their marks";
  // Left and Backspace at the start and Right and Delete at the end do nothing, so only the Z
  // goes.
  game.Press({Key::Home, Key::Left, Key::Backspace, Key::Delete, Key::End, Key::Right, Key::Delete});
  game.Type("e");
  EXPECT_EQ(game.Name(), "oe");
  game.Press({Key::Copy, Key::Home, Key::Paste});
  EXPECT_EQ(game.Name(), "oeoe");
  game.Set("copied", "two\r\nlines\a and more than twenty");
  game.PressKey(Key::Paste);
  // The line break became one space, the control character is gone, and 16 pasted letters fill the
  // field up to 20.
  EXPECT_EQ(game.Name(), "oetwo lines and mooe");
}

TEST(TextField, PutsTheCursorWhereThePlayerClicks) {
  struct {
    std::string typed, expected;
  } const cases[] = {{"Mira", "7Mira"}, {"مريم", "مريم7"}, {"WWWWWWWWWWWWWWWWWWW", "WWWWWWWWWWW7WWWWWWWW"}};
  Form game;
  for (const auto& some : cases) {
    game.Click("name");
    game.PressKey(Key::Home);
    for (int i = 0; i < 20; ++i) game.PressKey(Key::Delete);
    game.Type(some.typed);
    game.Click(Vector2{559, 510});  // at its left edge
    game.Type("7");
    EXPECT_EQ(game.Name(), some.expected) << "the end of a long line is seen while it is typed";
  }
  game.Picture("inside");
  game.Click("id");
  game.Picture("outside");
}
