#pragma once
#include "engine/Line.h"

namespace QM_Common::QM_Level_920 {

// The cables between the lamps. Several between the same two lie side by side.
class LineManager : public engine::Component {
 public:
  struct LineData {
    Ref<Object> from, to;
    Ref<engine::Line> Line;
    bool Joins(const Object& one, const Object& other) const;
  };

  Ref<Object> lineRendererPrefab;
  float spacingAmount = 0.1f;

  void AddPoints(Object& from, Object& to);
  void ResetLines();

  FIELDS(lineRendererPrefab, spacingAmount)

 private:
  Ref<engine::Line> GetLineRendererFromPool();
  std::vector<LineData> lineRenders;
  std::vector<Ref<engine::Line>> linePool;  // laid once, and free again
};

}  // namespace QM_Common::QM_Level_920
