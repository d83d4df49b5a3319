#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Asks by the device's public address who invited the player, where no store tells it.
class ReferralTracker : public engine::Component {
 public:
  std::string userIP, osType;

  void OnFirstFrame() override;
  void CheckAnfGive();
  engine::Routine GetPublicIP();
  engine::Routine CheckReferral();

  OPERATIONS(CheckAnfGive)

 private:
  bool isAsking = false;
};

}  // namespace ZARN_QOX
