#include "state/DataManager.h"

// Friends, and challenges between them.
namespace ZARN_QOX {

void DataManager::OnChallengeLeftAsync() {}  // nobody can challenge anybody yet

}  // namespace ZARN_QOX
