/*
 * Shows the date of the last visible message when the chat has been scrolled far enough, and hides
 * it again shortly after. The scroll view's change event drives OnScrolled; a threshold and a
 * timer that OnFrame counts down spare it from going through the bubbles at every small move.
 */
#include "social/chat/MessageVisibilityChecker.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "engine/Time.h"
#include "social/chat/MessagePresenter.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::MessageVisibilityChecker)

namespace ZARN_QOX {

void MessageVisibilityChecker::OnFirstFrame() {
  if (!ScrollView) return;
  ScrollView->change.Add(this, [this] { OnScrolled(); });
  // The first scroll is measured from where the chat stands now, not from 0.
  lastScrollPosition = ScrollView->NormalisedPosition().y;
}
void MessageVisibilityChecker::OnFrame() {
  if (debounceTimer > 0) debounceTimer -= engine::Time::Delta();
}

void MessageVisibilityChecker::OnScrolled() {
  const float position = ScrollView->NormalisedPosition().y;
  // lastScrollPosition changes only when a scroll counts, so slow ones add up: starting from 0.50,
  // a move to 0.56 is ignored, but 0.62 is 0.12 away and counts.
  if (debounceTimer > 0 || std::abs(position - lastScrollPosition) < SCROLL_THRESHOLD) return;
  lastScrollPosition = position;
  debounceTimer = DEBOUNCE_DELAY;
  const std::string date = GetLastVisibleMessageDate();
  // Within the same day the label is not raised again.
  if (date == lastLoggedMessageDate) return;
  lastLoggedMessageDate = date;
  engine::Log::Info("Last Visible Message Date: " + date);
  QM_Common::Write(Datetext, date);
  // With no bubble in view the text just written is no date, so the label is kept hidden.
  ShowDate(!GetVisibleMessages().IsEmpty());
  CallLater([this] { ShowDate(false); }, 1);
}
void MessageVisibilityChecker::ShowDate(bool is) {
  QM_Common::SetShown(targetObject, is);
  isShowingDate = is;
}

List<Message> MessageVisibilityChecker::GetVisibleMessages() {
  List<Message> visible;
  const engine::Box view = engine::Box::Around(ScrollView->Window().Corners());
  for (const Ref<Object>& child : ContainerObject->Children()) {
    if (!child->IsActive() || !child->IsWidget()) continue;
    const auto* bubble = child->Get<MessagePresenter>();
    // A bubble that merely touches the edge of the view shares a height of 0 with it and does not
    // count.
    if (bubble && engine::Box::Around(child->Corners()).Common(view).size.y > 0) visible.Add(bubble->Message());
  }
  return visible;
}

std::string MessageVisibilityChecker::GetLastVisibleMessageDate() {
  // These come in the order of the container's children, where MessageContainer puts each added
  // bubble last.
  List<Message> visible = GetVisibleMessages();
  return visible.IsEmpty() ? "No messages visible" : visible.Last().SentAt("yyyy-MM-dd");
}

}  // namespace ZARN_QOX
