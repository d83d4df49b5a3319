/*
 * Places the children anew in every late frame, so the row follows changes of text, width and
 * language. Each child needs a Text.
 */
#include "state/ReadingRow.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Text.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::ReadingRow)

namespace ZARN_QOX {

void ReadingRow::OnLateFrame() {
  // Begins at minus one gap, as there is one gap fewer than children: widths 40 and 60 with
  // spacing 10 make 110, with centres at -35 and 25, or 35 and -25 from the right.
  float length = -spacing;
  for (int i = 0; i < Owner().ChildCount(); ++i) length += Owner().Child(i).Get<engine::Text>()->OwnSize().x + spacing;
  const float towards = LocalizationManager::IsReadFromRight() ? -1 : 1;
  float next = -length / 2;
  for (int i = 0; i < Owner().ChildCount(); ++i) {
    Object& child = Owner().Child(i);
    const float width = child.Get<engine::Text>()->OwnSize().x;
    const float place = towards * (next + width / 2);
    const engine::Vector2 now = child.AnchoredPosition();
    if (std::abs(now.x - place) > 0.001f) child.SetAnchoredPosition({place, now.y});
    next += width + spacing;
  }
}

}  // namespace ZARN_QOX
