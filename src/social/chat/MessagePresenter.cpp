#include "social/chat/MessagePresenter.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MessagePresenter)

namespace ZARN_QOX {

void MessagePresenter::SetMessage(ZARN_QOX::Message) {}
void MessagePresenter::Redraw(bool) {}

}  // namespace ZARN_QOX
