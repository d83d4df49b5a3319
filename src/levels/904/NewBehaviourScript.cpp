#include "levels/904/NewBehaviourScript.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Sprite.h"

COMPONENT(QM_Common::QM_Level_904::NewBehaviourScript)

namespace QM_Common::QM_Level_904 {

void NewBehaviourScript::functionName() {
  sr.Clear();
  for (const Ref<Object>& child : Owner().Children())
    for (const Ref<Object>& tile : child->Children()) sr.Add(tile->Get<engine::Sprite>());
}

// The first picture goes to the first and the last tile that are drawn, every other one to two in a row.
void NewBehaviourScript::aaa() {
  List<Ref<engine::Sprite>> drawn = sr;
  engine::Chance::Shuffle(drawn);
  for (int i = 0; i < drawn.Count(); ++i) drawn[i]->Show(sprites[(i + 1) / 2 % sprites.Count()]);
}

void NewBehaviourScript::functionName3() {
  for (const Ref<engine::Sprite>& tile : sr) tile->Show(sprites[0]);
}
void NewBehaviourScript::functionName4(std::string _name) {
  for (const Ref<engine::Sprite>& tile : sr) tile->Owner().SetName(_name);
}

}  // namespace QM_Common::QM_Level_904
