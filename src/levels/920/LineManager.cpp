/*
 * Lays the cables between pairs of lamps and keeps those of one pair side by side. Each new cable
 * makes AddPoints place the whole bundle again, since the places depend on how many there are.
 * ResetLines empties the cables and puts them into a pool, which is used up before another copy of
 * the prefab is made.
 */
#include "levels/920/LineManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_920::LineManager)

namespace QM_Common::QM_Level_920 {

using engine::Vector2;

bool LineManager::LineData::Joins(const Object& one, const Object& other) const {
  // The direction does not matter: a cable pulled back from the other lamp joins the same bundle.
  return (from == &one && to == &other) || (from == &other && to == &one);
}

void LineManager::AddPoints(Object& from, Object& to) {
  lineRenders.push_back({from, to, GetLineRendererFromPool()});
  std::vector<Ref<engine::Line>> parallel;
  for (const LineData& line : lineRenders)
    if (line.Joins(from, to)) parallel.push_back(line.Line);
  const Vector2 start = from.Position().Flat(), end = to.Position().Flat(), way = end - start;
  const Vector2 across = Vector2{-way.y, way.x} * (spacingAmount / way.Length());
  // Centres the bundle: 2 cables get -0.5 and 0.5, 3 get -1, 0 and 1, each times spacingAmount.
  float place = -0.5f * static_cast<float>(parallel.size() - 1);
  for (const Ref<engine::Line>& line : parallel) {
    line->SetPoints({start + across * place, end + across * place});
    ++place;
  }
}

void LineManager::ResetLines() {
  for (const LineData& line : lineRenders) {
    line.Line->SetPoints({});
    linePool.push_back(line.Line);
  }
  lineRenders.clear();
}

Ref<engine::Line> LineManager::GetLineRendererFromPool() {
  if (linePool.empty()) return Object::Copy(*lineRendererPrefab, &Owner()).Get<engine::Line>();
  const Ref<engine::Line> line = linePool.back();
  linePool.pop_back();
  return line;
}

}  // namespace QM_Common::QM_Level_920
