#pragma once
#include <string>

namespace ZARN_QOX::SupportMail {

// Opens the player's mail program with a letter to those who make the game.
std::string Address(const std::string& subject, const std::string& body);       // with copies to the others
std::string ShortAddress(const std::string& subject, const std::string& body);

}  // namespace ZARN_QOX::SupportMail
