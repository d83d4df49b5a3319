#pragma once
#include <string>

#include "engine/Ref.h"
#include "pages/Names.h"

// Opens the player's mail program with a letter to those who make the game.
namespace ZARN_QOX::SupportMail {

std::string Address(const std::string& subject, const std::string& body);    // with copies to the others
std::string AddressOf(const std::string& subject, const std::string& body);  // the subject as it is
std::string ShortAddress(const std::string& subject, const std::string& body);

// The text of another key, as the label writes it from now on.
std::string Say(const Ref<LocalizeText>& label, const std::string& key);

}  // namespace ZARN_QOX::SupportMail
