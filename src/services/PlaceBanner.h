#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

ENUM(BannerIronSourceTypePos, Top, Bottom)

// Where a page would have its strip: nothing places one yet.
class PlaceBanner : public engine::Component {
 public:
  ZARN_QOX::BannerIronSourceTypePos BannerIronSourceTypePos = ZARN_QOX::BannerIronSourceTypePos::Top;
  FIELDS(BannerIronSourceTypePos)
};

}  // namespace ZARN_QOX
