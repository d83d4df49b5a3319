#include "social/gifting/SharingManager.h"

namespace ZARN_QOX {

engine::Task<bool> SharingManager::CreateShare(std::string, SharingData) { co_return false; }
engine::Task<bool> SharingManager::CreateRequest(std::string, SharingData) { co_return false; }
engine::Task<List<SharingData>> SharingManager::LoadShares(std::string) { co_return {}; }
engine::Task<List<SharingData>> SharingManager::LoadRequest(std::string) { co_return {}; }
engine::Task<> SharingManager::RemoveShare(std::string, std::string) { co_return; }
engine::Task<> SharingManager::RemoveRequest(std::string, std::string) { co_return; }
void SharingManager::ListenToSharesCount(Ref<engine::Component>, std::string, std::function<void(int)>) {}
void SharingManager::ListenToRequestCount(Ref<engine::Component>, std::string, std::function<void(int)>) {}
void SharingManager::ListenToSharesAndRequestsCount(Ref<engine::Component>, std::string, std::function<void(int)>) {}

}  // namespace ZARN_QOX
