/*
 * Edits one line of text at a cursor and keeps that cursor in view. One field at a time takes the
 * letters; a single reference shared by all fields names it, and Focus and EndTyping hand it on.
 * Every edit goes through Become, which stores the text, shows it and raises the change, while new
 * letters pass Fitting first to be cleaned and cut. What moves the cursor also sets a flag, and
 * OnLateFrame then places cursor and line once for the frame.
 */
#include "engine/TextField.h"

#include <unicode/locid.h>
#include <unicode/uchar.h>
#include <unicode/unistr.h>

#include <algorithm>
#include <cmath>

#include "engine/Class.h"
#include "engine/Clipboard.h"
#include "engine/Fonts.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"

COMPONENT(engine::TextField)

namespace engine {

namespace {

constexpr float cursorWidth = 2;

Ref<TextField>& Typing() {
  static Ref<TextField> field;
  return field;
}

// Each character in UTF-8 has just one byte that is no trail byte, so "aé", three bytes long,
// counts as 2.
int Count(std::string_view text) {
  return static_cast<int>(std::ranges::count_if(text, [](char byte) { return !U8_IS_TRAIL(byte); }));
}

// What is copied elsewhere may hold several lines, signs that nobody sees, or bytes that are no text.
std::string AsLine(const std::string& text, bool inCapitals) {
  const icu::UnicodeString all = icu::UnicodeString::fromUTF8(text);
  icu::UnicodeString line;
  for (int i = 0; i < all.length(); i = all.moveIndex32(i, 1)) {
    const UChar32 letter = all.char32At(i);
    if (letter == '\n' || letter == '\t')
      line += ' ';
    else if (!u_iscntrl(letter))
      line += letter;
  }
  // Capitals come before the text is cut to its length, as they can be longer: ß becomes SS.
  if (inCapitals) line.toUpper(icu::Locale::getEnglish());
  std::string written;
  return line.toUTF8String(written);
}

}  // namespace

Ref<TextField> TextField::Current() { return Typing(); }

void TextField::Write(std::string value) {
  const std::string fitting = Fitting(value, 0);
  Become(fitting, fitting.size());
}

void TextField::Focus() {
  if (!clickable || !IsLive()) return;
  // The other field must end while it is still the current one, since EndTyping does nothing for a
  // field that is not.
  if (const Ref<TextField> other = Typing(); other && other != this) other->EndTyping();
  Typing() = this;
  place = typed.size();
  hasMoved = true;
}

void TextField::EndTyping() {
  if (Typing() != this) return;
  Typing() = nullptr;
  // Makes the next late frame show the line from its beginning again.
  hasMoved = true;
}

void TextField::SetClickable(bool value) {
  clickable = value;
  if (!value) EndTyping();
}

void TextField::Insert(const std::string& letters) {
  const std::string fitting = Fitting(letters, Count(typed));
  Become(typed.substr(0, place) + fitting + typed.substr(place), place + fitting.size());
}

void TextField::Press(Key key) {
  size_t before = 0, after = typed.size();  // the ends of the letters beside the cursor
  size_t end = 0;
  // Letters can take several bytes. In "aéb" with the cursor at byte 3, before becomes 1 and after
  // 4, so Backspace removes both bytes of é. At either end of the text the two stay at 0 or at its
  // size, and nothing is removed.
  for (const std::string_view letter : Fonts::Letters(typed)) {
    if (end < place) before = end;
    end += letter.size();
    if (end > place) after = std::min(after, end);
  }
  const auto moveTo = [this](size_t wanted) { Become(typed, wanted); };
  const auto cursorAt = [this](size_t bytes) {
    return Fonts::CursorPlace(typed, bytes, text->Font(), text->Layout().size);
  };
  switch (key) {
    case Key::Backspace:
      return Become(typed.substr(0, before) + typed.substr(place), before);
    case Key::Delete:
      return Become(typed.substr(0, place) + typed.substr(after), place);
    case Key::Left:
    case Key::Right: {
      // In a line that runs from the right, its first byte lies further right than its end. Left
      // then leads to the later bytes and Right to the earlier ones.
      const bool runsFromTheRight = cursorAt(0) > cursorAt(typed.size());
      return moveTo((key == Key::Left) != runsFromTheRight ? before : after);
    }
    case Key::Home:
      return moveTo(0);
    case Key::End:
      return moveTo(typed.size());
    case Key::Return:
      return submit.Raise(typed);
    case Key::Copy:
      return Clipboard::Write(typed);
    case Key::Paste:
      return Insert(Clipboard::Read());
  }
}

// The value equals what is typed already, so this sets up text, hint and cursor without raising a
// change.
void TextField::OnCreated() { Become(typed, 0); }

void TextField::OnClick(const PointerEvent& event) {
  Focus();
  if (Typing() != this) return;
  const float x = Pointer::ToLocal(text->Owner(), event.at).x - LineStart();
  // Focus has put the cursor at the end; this moves it to the click, measured from where the
  // letters start.
  place = Fonts::CursorAt(typed, x, text->Font(), text->Layout().size);
}

void TextField::OnDisabled() { EndTyping(); }

void TextField::OnLateFrame() {
  if (std::exchange(hasMoved, false)) {
    lastMove = Time::Real();
    PlaceCursor();
  }
  // Counted from the last move, the cursor is seen at 0.3 seconds, hidden at 0.7 and seen again at
  // 1.2.
  cursor->Activate(Typing() == this && std::fmod(Time::Real() - lastMove, 1) < 0.5);
}

// As much of the letters as there is still room for.
std::string TextField::Fitting(const std::string& letters, int taken) const {
  const std::string line = AsLine(letters, capitals);
  return most == 0 ? line : std::string(Fonts::Fitting(line, most - taken));
}

void TextField::Become(std::string value, size_t newPlace) {
  // Compared before the value is moved away. Moving only the cursor raises no change.
  const bool isOther = value != typed;
  typed = std::move(value);
  place = newPlace;
  hasMoved = true;
  text->Write(typed);
  word->Activate(typed.empty());
  if (isOther) change.Raise(typed);
}

float TextField::LineStart() const {
  const Box room = text->Owner().LocalBox();
  // With a room from -100 to 100 and letters 50 wide, the alignments 0, 1 and 2 give -100, -25 and
  // 50.
  return room.at.x + (room.size.x - text->OwnSize().x) * static_cast<float>(text->Alignment()) / 2;
}

// A line that is longer than its room shows the part in which the player types, else its beginning.
void TextField::PlaceCursor() {
  const size_t seen = Typing() == this ? place : 0;
  const float start = LineStart(), x = start + Fonts::CursorPlace(typed, seen, text->Font(), text->Layout().size);
  cursor->SetLocalPosition({x, cursor->LocalPosition().y});
  Object& line = text->Owner();
  const Box room = line.LocalBox();
  const float left = room.at.x, right = room.End().x - cursorWidth, end = start + text->OwnSize().x;
  Vector2 shift = line.AnchoredPosition();
  // The inner clamp moves the line just far enough to show the cursor, the outer one leaves no gap
  // at either end. With a room from 0 to 98 and a line from 0 to 150, a cursor at 150 shifts the
  // line by -52.
  if (end - start <= right - left)
    shift.x = 0;
  else
    shift.x = Clamp(Clamp(shift.x, left - x, right - x), right - end, left - start);
  line.SetAnchoredPosition(shift);
}

}  // namespace engine
