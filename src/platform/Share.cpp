#include "platform/Share.h"

#include "engine/Clipboard.h"
#include "engine/Files.h"
#include "engine/Fonts.h"
#include "engine/Picture.h"
#include "engine/Pictures.h"
#include "engine/Text.h"
#include "platform/Outside.h"
#include "platform/OutsideScreen.h"

namespace platform::Share {

namespace {

// Nobody reads a link to its end.
std::string Beginning(const std::string& text) {
  // The cut is seen by comparison: a text that fits comes back equal and gets no dots.
  const std::string_view shown = engine::Fonts::FirstLetters(text, 80);
  return shown == text ? text : std::string(shown) + "…";
}

}  // namespace

engine::Task<std::string> Show(Letter letter) {
  co_await Answer("Share.Show");
  std::string picture;
  if (!letter.picture.empty()) picture = engine::Pictures::Receive(engine::Files::Read(letter.picture).value_or(""));
  // Holding references is fine here, since the letter and the picture's name live in this
  // coroutine until the screen has ended.
  const auto fill = [&](Object& screen) {
    screen.FindChild("title")->Get<engine::Text>()->Write(letter.title);
    screen.FindChild("text")->Get<engine::Text>()->Write(Beginning(letter.text));
    if (!picture.empty()) screen.FindChild("picture")->Get<engine::Picture>()->Show(picture);
  };
  const std::string word = co_await OutsideScreen::Show(picture.empty() ? "share" : "share-picture", fill);
  if (!picture.empty()) engine::Pictures::Forget(picture);
  // The clipboard gets the whole text, not the shortened one on the screen.
  if (word == "copy") engine::Clipboard::Write(letter.text);
  co_return word;
}

}  // namespace platform::Share
