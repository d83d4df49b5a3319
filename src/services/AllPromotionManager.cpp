#include "services/AllPromotionManager.h"

#include "engine/Class.h"
#include "engine/Picture.h"

COMPONENT(ZARN_QOX::AllPromotionManager)

namespace ZARN_QOX {

void AllPromotionManager::LoadGame(Ref<engine::Picture>, Cursor, engine::Entity*, Answer) {}
void AllPromotionManager::LoadGameWithoutNewRelease(Ref<engine::Picture>, Cursor, engine::Entity*, Answer) {}
void AllPromotionManager::LoadGameNewRelease(Ref<engine::Picture>, Cursor, engine::Entity*, Answer) {}
void AllPromotionManager::UpdateDownloadedFullPromotionImage(Ref<engine::Picture>, Cursor, engine::Entity*, Answer) {}
void AllPromotionManager::UpdateNewRelease() {}
void AllPromotionManager::UpdateWithoutNewRelease() {}
void AllPromotionManager::OpenNewPromotion() {}
void AllPromotionManager::LoadGameLists(engine::Entity*, Answer) {}
engine::Routine AllPromotionManager::DownloadPromoOnly(std::string, std::string, Answer) { co_return; }
int AllPromotionManager::FullPromotionData(FullPromotionType) { return 0; }

}  // namespace ZARN_QOX
