/*
 * Collects the children tagged "dialog" on the first frame, hands its object to GameManager and
 * hides it, until SetActiveDialog brings it back with the child of the given name.
 */
#include "minigames/box-slide/GenericDialog.h"

#include "engine/Class.h"
#include "engine/Text.h"
#include "minigames/box-slide/GameManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::GenericDialog)

namespace QM_Common::Earned_Coins::P11 {

void GenericDialog::OnFirstFrame() {
  FillParent(Owner());
  for (const Ref<Object>& child : Owner().Children())
    if (child->Tag() == "dialog") dialogs.Add(child);
  GameManager::Instance->genericDialog = &Owner();
  Owner().Activate(false);
}

// The text "default" keeps the words a dialog already has. A name that fits no child leaves them
// all hidden.
void GenericDialog::SetActiveDialog(std::string dialogName, std::string optionaltext) {
  Owner().Activate(true);
  for (const Ref<Object>& dialog : dialogs) {
    const bool isMeant = dialog->Name() == dialogName;
    dialog->Activate(isMeant);
    if (isMeant && optionaltext != "default") dialog->FindChild("Text")->Get<engine::Text>()->Write(optionaltext);
  }
}

}  // namespace QM_Common::Earned_Coins::P11
