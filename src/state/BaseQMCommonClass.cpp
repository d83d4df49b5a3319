/*
 * Small helpers without state of their own: they find objects, make one-coloured pictures, change
 * texts, and turn a level category into a size or a name. GetQMGameManagerPath builds on
 * GetQMGameManagerName, so a change to the name changes the path too.
 */
#include "state/BaseQMCommonClass.h"

#include "engine/Numbers.h"
#include "engine/Pictures.h"
#include "engine/Scenes.h"

namespace QM_Common {

Object* BaseQMCommonClass::FindInactiveGameObject(std::string_view name) {
  return engine::Scenes::FindNamed(name, true);
}

std::string BaseQMCommonClass::MakeBackgroundTexture(int width, int height, engine::Color color) {
  // One colour per pixel. The product is an int, so it must not overflow or be negative.
  return engine::Pictures::Make(width, height, std::vector<engine::Color>(width * height, color));
}

std::string BaseQMCommonClass::ChangeCharInString(std::string str, int index, char c) {
  // An index outside the text leaves it unchanged. str is a copy, so the caller's text stays as it
  // was: ("cat", 0, 'b') returns "bat".
  if (index >= 0 && index < static_cast<int>(str.size())) str[index] = c;
  return str;
}

engine::Vector2 BaseQMCommonClass::GetInventoryCollectImageSize(ZARN_QOX::EnumLevelCategory levelCategory) {
  switch (levelCategory) {
    case ZARN_QOX::QM7:
      return {300, 275};
    case ZARN_QOX::QM14:
      return {497, 497};
    default:
      return {225, 175};
  }
}

std::string BaseQMCommonClass::GetQMGameManagerPath(ZARN_QOX::EnumLevelCategory levelCategory) {
  return "Game Manager/" + GetQMGameManagerName(levelCategory);
}
std::string BaseQMCommonClass::GetQMGameManagerName(ZARN_QOX::EnumLevelCategory levelCategory) {
  // Names count from 1, one above the category's value: value 6 gives "QM 7 Game Manager".
  return "QM " + engine::ToText(levelCategory + 1) + " Game Manager";
}

}  // namespace QM_Common
