#pragma once
#include <string>
#include <string_view>

namespace engine {

// An open file of the system. Its calls answer 0, or the system's number of what went wrong.
class File {
 public:
  explicit File(int number = -1) : number(number) {}
  File(File&& other) noexcept;
  ~File() { Close(); }
  File& operator=(File&& other) noexcept;

  bool IsOpen() const { return number >= 0; }
  int Number() const { return number; }
  int Read(std::string& bytes) const;  // all of it; only ordinary files have any
  int Write(std::string_view bytes) const;
  int Close();
  int Release();  // its number, for who closes it in this one's place

 private:
  int number;
};

}  // namespace engine
