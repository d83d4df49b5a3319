/*
 * Makes ids from std::random_device, 32 digits of 4 bits each, and checks the form of ids from
 * elsewhere.
 */
#include "platform/UniqueId.h"

#include <random>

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
// Checks the form alone; capitals fail, as MakeUniqueId writes "af" and not "AF".
bool IsUniqueId(const std::string& text) {
  return text.size() == length && text.find_first_not_of(digits) == text.npos;
}

bool IsPlainId(std::string_view id) {
  constexpr std::string_view allowed = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_";
  return !id.empty() && id.find_first_not_of(allowed) == id.npos;
}

}  // namespace platform
