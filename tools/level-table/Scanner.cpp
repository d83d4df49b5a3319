/*
 * Cuts the text of one cell into numbers, names and calls, from left to right. Whatever is read
 * goes through Cut, which takes letters off the front of left and the blanks behind them, so the
 * next reader begins at a letter or at the end. What doesn't fit ends in Fail, which throws and
 * quotes the whole cell.
 */
#include "Scanner.h"

#include <algorithm>
#include <cctype>

#include "Table.h"

std::string_view Trimmed(std::string_view text) {
  // Text of blanks alone gives an empty view: begin is then the size, and substr clips the wrapped
  // length.
  const size_t begin = std::min(text.find_first_not_of(" \t\r"), text.size());
  return text.substr(begin, text.find_last_not_of(" \t\r") + 1 - begin);
}

std::vector<std::string_view> Split(std::string_view text, std::string_view between) {
  std::vector<std::string_view> parts;
  // With <=, a separator at the end still yields an empty part, as does an empty text: "a," gives
  // "a" and "".
  for (size_t begin = 0; begin <= text.size();) {
    const size_t end = std::min(text.find(between, begin), text.size());
    parts.push_back(Trimmed(text.substr(begin, end - begin)));
    begin = end + between.size();
  }
  return parts;
}

void Scanner::Fail(const std::string& why) const {
  throw Mistake{line, "'" + std::string(Trimmed(cell)) + "': " + why};
}

std::string Scanner::Cut(size_t length) {
  const std::string part(left.substr(0, length));
  // Uses part.size(), since length may exceed what is left and substr would throw.
  left = Trimmed(left.substr(part.size()));
  return part;
}

bool Scanner::IsAtNumber() const { return !left.empty() && std::isdigit(static_cast<unsigned char>(left[0])); }
bool Scanner::Take(std::string_view token) {
  if (!left.starts_with(token)) return false;
  Cut(token.size());
  return true;
}
void Scanner::Expect(std::string_view token) {
  if (!Take(token)) Fail("'" + std::string(token) + "' is missing before '" + Rest() + "'");
}

int Scanner::Number() {
  const std::string digits = Cut(std::min(left.find_first_not_of("0123456789"), left.size()));
  // Six digits always fit an int. No sign is read, so -1 stays free for "none".
  if (digits.empty() || digits.size() > 6) Fail("a number is missing before '" + Rest() + "'");
  return std::stoi(digits);
}
std::vector<int> Scanner::Numbers(char end) {
  std::vector<int> numbers;
  while (end ? !Take({&end, 1}) : !IsAtEnd()) {
    numbers.push_back(Number());
    Take(",");
  }
  return numbers;
}

std::string Scanner::Letters() {
  const auto end = std::ranges::find_if(left, [](unsigned char c) { return !std::isalpha(c); });
  return Cut(static_cast<size_t>(end - left.begin()));
}
std::string Scanner::Word() {
  const std::string word = Cut(std::min(left.find_first_of(" ()[]:"), left.size()));
  if (word.empty()) Fail("a name is missing before '" + Rest() + "'");
  return word;
}
std::string Scanner::Call() {
  const auto isName = [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '.'; };
  size_t end = static_cast<size_t>(std::ranges::find_if_not(left, isName) - left.begin());
  if (end == 0) Fail("can't read '" + Rest() + "'");
  if (end < left.size() && left[end] == '(') end = left.find(')', end) + 1;
  // Without ')' find gives npos, and npos + 1 is 0.
  if (end == 0) Fail("a bracket stays open");
  return Cut(end);
}
std::string Scanner::Until(char end, bool keepsIt) {
  const size_t place = left.find(end);
  if (place == left.npos && !keepsIt) Fail("'" + std::string(1, end) + "' is missing");
  const std::string part = Cut(std::min(place, left.size()));
  if (!keepsIt) Take({&end, 1});
  return std::string(Trimmed(part));
}
std::string Scanner::Rest() { return Cut(left.size()); }
