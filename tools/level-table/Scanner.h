#pragma once
#include <string>
#include <string_view>
#include <vector>

std::string_view Trimmed(std::string_view text);
std::vector<std::string_view> Split(std::string_view text, std::string_view between);  // trimmed

// Reads a cell of the table piece by piece; blanks between them don't matter. What it can't read is a Mistake.
class Scanner {
 public:
  Scanner(std::string_view cell, int line) : cell(cell), left(Trimmed(cell)), line(line) {}

  bool IsAtEnd() const { return left.empty(); }
  bool IsAtNumber() const;
  bool Take(std::string_view token);  // if it comes next
  void Expect(std::string_view token);

  int Number();
  std::vector<int> Numbers(char end);  // with blanks or commas between them; 0: to the end of the cell
  std::string Letters();
  std::string Word();  // up to a blank or bracket
  std::string Call();  // "Photo(1)", "BaseCutsceneManager.PlayDialogueNew(0)"
  std::string Until(char end, bool keepsIt = false);
  std::string Rest();

  [[noreturn]] void Fail(const std::string& why) const;

 private:
  std::string Cut(size_t length);  // the next letters, and the blanks behind them
  const std::string_view cell;
  std::string_view left;
  const int line;
};
