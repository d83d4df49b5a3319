/*
 * Draws a tip from a fixed table when the component is enabled, gives its key to the localized
 * label and writes its English text. Earlier draws aren't remembered, so the same tip may come
 * twice in a row.
 */
#include "menu/RandomLoadingText.h"

#include <iterator>

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Text.h"
#include "state/LocalizedText.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::RandomLoadingText)

namespace ZARN_QOX {

namespace {
// Points at string literals, which last as long as the program, so a tip owns nothing.
struct Tip {
  const char *text, *key;
};
constexpr Tip tips[] = {{"Every level has a hint button you can utilize if you get stuck", "Text_115"},
                        {"There are levels of medium and challenging puzzles", "Text_116"},
                        {"Some levels offer dynamic game play that twists and turns", "Text_116"},
                        {"Purchase the item from the Armory and use it wherever you like", "Text_115"},
                        {"Pick carefully because not all objects are identical", "Text_115"},
                        {"Watch the puzzle walkthrough video whenever you stuck  in puzzle", "Text_120"},
                        {"Click the hint button for assistance with the puzzle", "Text_121"},
                        {"Play prudently since someone is looking out for you", "Text_121"},
                        {"Use the coins to skip and avoid the timing", "Text_123"},
                        {"In the challenging game stages, use the special features", "Text_123"}};
}  // namespace

void RandomLoadingText::OnEnabled() {
  // The bound is taken from the table, so an added tip joins the draw by itself. With ten tips it
  // is 10, and the index must stay below that.
  const Tip& tip = tips[engine::Chance::Below(0, static_cast<int>(std::size(tips)))];
  if (loadingLocalizedText) loadingLocalizedText->LocalizationKey = tip.key;
  QM_Common::Write(text, tip.text);
}

}  // namespace ZARN_QOX
