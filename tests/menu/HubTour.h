#pragma once
#include "engine/Component.h"

// Leads through all questions of the hubs, one after the other, in each language that is asked for.
class HubTour : public engine::Component {
 public:
  std::string shown;  // "home 46"

  void Next();
  void Speak();  // the next language

  FIELDS(shown)
  OPERATIONS(Next, Speak)

 private:
  int place = 0, language = 0;
};
