#include "social/OpenSteps.h"
#include "state/DataManager.h"

// Friends, and challenges between them.
namespace ZARN_QOX {

void DataManager::OnChallengeLeftAsync() {}  // nobody can challenge anybody yet
void DataManager::DoOpenSteps() { OpenSteps::DoAll(); }

}  // namespace ZARN_QOX
