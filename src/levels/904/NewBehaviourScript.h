#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_904 {

// Deals pictures to tiles in pairs. For whoever makes a board; the game itself never calls it.
class NewBehaviourScript : public engine::Component {
 public:
  List<Ref<engine::Sprite>> sr;
  List<std::string> sprites;

  void functionName();   // takes the children's children
  void aaa();            // deals
  void functionName3();  // all the first picture
  void functionName4(std::string _name);

  FIELDS(sr, sprites)
  OPERATIONS(functionName, aaa, functionName3, functionName4)
};

}  // namespace QM_Common::QM_Level_904
