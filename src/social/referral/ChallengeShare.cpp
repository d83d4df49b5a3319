/*
 * Takes a picture of the screen and hands it to the device's share page with a text and a referral
 * link. A press runs AddScreenShot, which starts a routine that hides the chosen objects, saves
 * the frame, shows the objects again and sends the file. isCapturing keeps a second capture out
 * and tells OnDisabled whether there is something to restore.
 */
#include "social/referral/ChallengeShare.h"

#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/Renderer.h"
#include "social/referral/Invitation.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ChallengeShare)

namespace ZARN_QOX {

using namespace UTF;
using engine::Log::Info;

static constexpr const char* screenshot = "screenshot.png";

void ChallengeShare::OnFirstFrame() { QM_Common::Bind(this, Share, &ChallengeShare::AddScreenShot); }

void ChallengeShare::AddScreenShot() {
  Invitation::NoteThatPlayerShares(UtilityClass::ReferralShareFirstClickLevelComplete,
                                   UtilityClass::AnalyticsReferralSharedBtnLevelComplete);
  Start(CaptureAndShareScreenshot());
}

engine::Routine ChallengeShare::CaptureAndShareScreenshot() {
  if (isCapturing) co_return;
  isCapturing = true;
  HideObjects();
  // Objects hidden just now are missing only from a frame drawn afterwards, so saving waits for
  // its end.
  co_await engine::EndOfFrame();
  // The last picture goes first, or the check below could find it and send it though no new one
  // was saved.
  engine::Files::Delete(screenshot);
  engine::Renderer::Save(engine::Files::Folder() + "/" + screenshot);
  co_await engine::Seconds(1);
  ActivateObj();
  isCapturing = false;
  if (!engine::Files::Exists(screenshot)) {
    engine::Log::Error("Screenshot file not found after waiting.");
    co_return;
  }
  Info("Screenshot saved successfully");
  ShareScreenshot(screenshot);
}
// The page is closed while its picture is taken: what was hidden must be there when it opens again.
void ChallengeShare::OnDisabled() {
  // With no capture under way nothing is touched, since ActivateObj would switch on the pictures
  // of hideObjects in any case.
  if (std::exchange(isCapturing, false)) ActivateObj();
}

void ChallengeShare::ShareScreenshot(std::string path) {
  Invitation::Send("QM_Share_Milestone", "QM_C_Mail_Milestone",
                   UtilityData::ReferralLink + Invitation::DeviceTokenForStores(), path);
}
void ChallengeShare::ShareAndroid(std::string path) { Invitation::Send("QM_Share_Picture", "", "", path); }

// An object with a picture stays, so that what lies around it keeps its place.
void ChallengeShare::HideObjects() {
  for (const Ref<Object>& object : hideObjects) {
    if (!object) continue;
    if (auto* picture = object->Get<engine::Picture>()) {
      // This turns off the picture alone, so the children have to be hidden one by one.
      picture->Switch(false);
      for (const Ref<Object>& child : object->Children()) Hide(child);
    } else {
      Hide(object);
    }
  }
}
void ChallengeShare::Hide(const Ref<Object>& object) {
  if (!object->IsSetActive()) return;
  object->Activate(false);
  hidden.Add(object);
}
// Only what was there: the page hides some of it itself.
void ChallengeShare::ActivateObj() {
  for (const Ref<Object>& object : hideObjects)
    if (auto* picture = object ? object->Get<engine::Picture>() : nullptr) picture->Switch(true);
  for (const Ref<Object>& object : hidden)
    if (object) object->Activate(true);
  // Emptied so that the next capture doesn't bring back objects the page has hidden since.
  hidden.Clear();
}

}  // namespace ZARN_QOX
