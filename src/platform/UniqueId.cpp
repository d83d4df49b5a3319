#include "platform/UniqueId.h"

#include <random>
#include <string_view>

namespace platform {

namespace {
constexpr std::string_view digits = "0123456789abcdef";
constexpr size_t length = 32;
}  // namespace

std::string MakeUniqueId() {
  std::random_device chance;
  std::string id;
  while (id.size() < length) id += digits[chance() % digits.size()];
  return id;
}
bool IsUniqueId(const std::string& text) {
  return text.size() == length && text.find_first_not_of(digits) == text.npos;
}

}  // namespace platform
