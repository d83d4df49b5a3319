/*
 * Asks a question with two buttons and raises the event of the one pressed. Both go through
 * OnOptionSelected first, which turns both buttons off; that state also tells
 * ShowDynamicGameplayPopUp that the question has been answered.
 */
#include "level/story/DynamicGameplayManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Object.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::DynamicGameplayManager)

namespace QM_Common {

void DynamicGameplayManager::OnCreated() {
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
}

void DynamicGameplayManager::OnFirstFrame() {
  OptionAButton->click.Add(this, [this] {
    OnOptionSelected();
    OnOptionA.Raise();
  });
  OptionBButton->click.Add(this, [this] {
    OnOptionSelected();
    OnOptionB.Raise();
  });
}

void DynamicGameplayManager::OnOptionSelected() {
  PlaySound(AudioManager, 0);
  OptionAButton->SetClickable(false);
  OptionBButton->SetClickable(false);
  // The pop-up goes half a second later, so the answer's event is raised before it closes.
  CallLater(&DynamicGameplayManager::HideDynamicGameplayPopUp, 0.5f);
}

// It takes one answer, and nothing else would close it.
void DynamicGameplayManager::ShowDynamicGameplayPopUp() {
  if (OptionAButton->IsClickable()) DynamicGameplayPopUp->Activate(true);
}
void DynamicGameplayManager::HideDynamicGameplayPopUp() { DynamicGameplayPopUp->Activate(false); }

}  // namespace QM_Common
