#include "services/GDPRScript.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::GDPRScript)

namespace ZARN_QOX {

void GDPRScript::ShowForm() { FormClosed.Raise(); }
void GDPRScript::InitializeAds() {}

}  // namespace ZARN_QOX
