#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Learns what consent this player has to give, and shows the form to who has to answer. After each answer it looks
// anew.
class ConsentForm : public engine::Component {
 public:
  Event<> FormClosed;  // what ShowForm has shown was answered, or there was nothing to show

  void ShowForm();

  void OnCreated() override;

  OPERATIONS(ShowForm)

 protected:
  virtual void OnNotRequired() {}  // though there is a form

 private:
  engine::Routine Ask();
  engine::Routine Load();
  engine::Routine ShowAndLook();

  bool isLoaded = false;
};

}  // namespace ZARN_QOX
