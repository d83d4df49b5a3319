#pragma once
#include "engine/Component.h"

// Leads through all questions of the hubs, one after the other.
class HubTour : public engine::Component {
 public:
  std::string shown;  // "home/unlock"; empty after the last one

  void Next();

  FIELDS(shown)
  OPERATIONS(Next)

 private:
  int place = 0;
};
