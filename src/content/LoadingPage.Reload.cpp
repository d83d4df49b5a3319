#include "content/LoadingPage.h"

namespace ZARN_QOX {

void LoadingPage::MainLoadScene() {}
bool LoadingPage::isDeleted(const std::string& /*xmlText*/) { return false; }
void LoadingPage::DeleteFiles(int /*level*/) {}
void LoadingPage::RemoveOldCacheFile() {}
engine::Routine LoadingPage::LoadScene(std::string /*assetReference*/) { co_return; }

}  // namespace ZARN_QOX
