#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A page of the game elsewhere. Its address stands in the settings, unless the scene names another one.
class WeblinkSO : public engine::Component {
 public:
  enum Kind { WhatsAppNumber = 1, Instagram, FaceBook, Twitter, WhatsAppChannel };
  int id = 0;
  std::string url;

  void OnCreated() override;

  FIELDS(id, url)
};

}  // namespace ZARN_QOX
