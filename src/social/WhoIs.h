#pragma once
#include <string>

#include "engine/Task.h"

namespace ZARN_QOX {

// Somebody of whom only the id is known: in requests and challenges.
struct Somebody {
  bool isAnswered = false;  // false: nobody could be asked
  bool isThere = false;     // false: the account is gone
  std::string name, country;
  int face = 0;
};
engine::Task<Somebody> WhoIs(std::string playerID);  // friends are known without a question

}  // namespace ZARN_QOX
