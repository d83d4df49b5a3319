/*
 * Switches a piece's button on or off and fills the frame that presents a collected item.
 */
#include "level/bag/InventoryObjects.h"

#include "engine/Button.h"
#include "engine/Object.h"
#include "level/FitPicture.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"

namespace QM_Common {

void InventoryObjectCollectable::SetInventoryObjectState(bool value) const { SetShown(TriggerButton, value); }

void CollectableItemFrame::SetCollectedFrameState(bool value) const { collectedItemFrameCanvas->Activate(value); }

void CollectableItemFrame::ShowCollectedItemFrame(bool value, std::string imageSprite, std::string name) const {
  // Picture and name go in before the canvas is switched, so a frame being turned on does not
  // first appear with the previous item.
  collectedItemImage->Show(std::move(imageSprite));
  collectedItemText->LocalizationKey(std::move(name));
  SetCollectedFrameState(value);
}

void CollectableItemFrame::SetItemSpriteScale() const { FitPicture(*collectedItemImage, 200); }

}  // namespace QM_Common
