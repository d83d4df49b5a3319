/*
 * Turns a level's requests into words at the end of heard, each request closed by a space, so a
 * test can compare the whole string.
 */
#include "tests/level/GameAround.h"

#include "engine/Class.h"
#include "engine/Numbers.h"

COMPONENT(GameAround)

namespace {
template <class Id>
std::string Name(Id id) {
  return std::string(engine::TypeOf<Id>().NameOf(static_cast<int>(id))) + " ";
}
}  // namespace

void GameAround::LoadCongratulationsPage(int id, float timer) {
  // The cast drops the fraction: id 0 after 12.9 seconds gives "completed after 12 ".
  heard += (id ? "skipped after " : "completed after ") + engine::ToText(static_cast<int>(timer)) + " ";
}
void GameAround::ShowPopUpPage(ZARN_QOX::PopPageID id) { heard += Name(id); }
void GameAround::ShowPopUpPage(ZARN_QOX::PopUpPageID id) { heard += Name(id); }
void GameAround::SetStorePageID(ZARN_QOX::StorePageID id) { heard += "tab:" + Name(id); }
