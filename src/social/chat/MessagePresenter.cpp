/*
 * Fills a bubble with a message, fits it to the text and reports clicks on its delete button.
 * MessageContainer calls SetMessage for each new use, Redraw when the bubble starts or stops being
 * the last of a run, and SetSeen as the view moves.
 */
#include "social/chat/MessagePresenter.h"

#include "engine/Class.h"
#include "engine/Fonts.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "social/chat/ChatManager.h"
#include "social/profiles/QMUserProfileImages.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::MessagePresenter)

using QM_Common::SetShown;

namespace ZARN_QOX {

void MessagePresenter::OnCreated() {
  if (!DeleteButton) DeleteButton = Owner().GetInChildren<engine::Button>(true);
  // Reads the message at the time of the click, so a reused bubble reports the one it shows now.
  if (DeleteButton) DeleteButton->click.Add(this, [this] { OnMessageDelete.Raise(message); });
}

void MessagePresenter::SetMessage(ZARN_QOX::Message value) {
  // Compared before the old message is overwritten. A bubble whose old message has no id, as
  // before its first use, is measured in any case.
  const bool isSame = value.Content == message.Content && !message.MessageId.empty();
  message = std::move(value);
  if (!Nickname || !Content || !SendTime)
    return engine::Log::Error("One or more UI elements are null in MessagePresenter!");
  Nickname->Write(message.Sender);
  Content->Write(message.Content);
  SendTime->Write(message.SentAt("hh:mm tt"));
  if (PortraitImage)
    PortraitImage->Show(QMUserProfileImages::Instance->GetUserProfileImages(ChatManager::Instance->selectedAvator));
  if (!isSame) Fit();
}

// Measuring costs more than all the rest, so it is only done for another text.
void MessagePresenter::Fit() {
  if (!Bubble) return;
  const engine::Vector2 text = Content->OwnSize();
  const bool fromTheRight = engine::Fonts::RunsFromTheRight(message.Content);
  Content->SetAlignment(fromTheRight ? engine::Align::Right : engine::Align::Left);
  // Right-aligned text sits at the far end of its box. With a text of 120 in a box of 300, the
  // shift of -180 makes up for the unused width.
  Content->Owner().SetAnchoredPosition({fromTheRight ? text.x - Content->Owner().Size().x : 0, 0});
  // A text of 120 by 40, with 30 by 20 around it, gives a bubble 150 wide and an owner 60 high.
  Bubble->SetSize({text.x + around.x, Bubble->Size().y});
  Owner().SetSize({Owner().Size().x, text.y + around.y});
}

void MessagePresenter::Redraw(bool asLast) { SetShown({Tail, PortraitObject}, asLast); }
void MessagePresenter::SetSeen(bool is) { SetShown(Seen, is); }

}  // namespace ZARN_QOX
