/*
 * Writes the effects of a thing as the text of scene calls, each formed by its kind.
 */
#include "Calls.h"

std::string CallOf(const Effect& effect, const std::string& level) {
  switch (effect.kind) {
    case Effect::Kind::Marker:
      return "BaseLevelManager.AddCustomStringToSaveData('" + effect.text + "')";
    case Effect::Kind::Give:
      return "InventoryObjectManager.MoveInventoryObjectToSlot(" + effect.text + ", 0)";
    default: {
      // Only a dot before the bracket names a target. In level 904 "Open" becomes
      // "LevelManager_904.Open()" and "Wait(1.5)" becomes "LevelManager_904.Wait(1.5)", while
      // "Door.Open" just gets its brackets.
      const size_t bracket = std::min(effect.text.find('('), effect.text.size());
      const bool isWhole = effect.text.find('.') < bracket;
      return (isWhole ? "" : "LevelManager_" + level + ".") + effect.text + (bracket == effect.text.size() ? "()" : "");
    }
  }
}

Json CallsOf(const Thing& thing, const std::string& level, bool atEnd) {
  Json calls = Json::array();
  for (const Effect& effect : thing.effects)
    if (effect.atEnd == atEnd && effect.kind != Effect::Kind::Show && effect.kind != Effect::Kind::Hide)
      calls.push_back(CallOf(effect, level));
  return calls;
}
