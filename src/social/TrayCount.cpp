#include "social/TrayCount.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Report.h"
#include "engine/Text.h"

COMPONENT(ZARN_QOX::TrayCount)

namespace ZARN_QOX {

void TrayCount::OnLateFrame() {
  int sum = 0;
  for (const Ref<Object>& some : badges)
    if (int count = 0; some && some->IsSetActive() && some->Parent()->IsSetActive())
      if (const auto* number = some->GetInChildren<engine::Text>(true);
          number && engine::ReadWhole(number->Shown(), count))
        sum += count;
  if (!badge || sum == shown) return;
  shown = sum;
  badge->Activate(sum > 0);
  if (auto* number = badge->GetInChildren<engine::Text>(true)) number->Write(engine::ToText(sum));
}

void TrayCount::Check(engine::Report& report) const {
  for (const Ref<Object>& some : badges)
    if (some && !some->Parent()->IsSetActive())
      report.Problem("badges", some->Parent()->Path() + " is off: nobody can open what waits there");
}

}  // namespace ZARN_QOX
