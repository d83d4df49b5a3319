#include "platform/Notices.h"

#include "platform/Outside.h"

namespace platform::Notices {

bool IsAllowed() { return false; }
engine::Task<bool> AskWhetherAllowed() {
  co_await Answer("Notices.AskWhetherAllowed");
  co_return false;
}
void Register(const Channel&) {}
int Schedule(const Notice&) { return -1; }
void Cancel(int) {}
std::vector<Notice> OnDisplay() { return {}; }
void ClearDisplay() {}
std::optional<Notice> Opener() { return {}; }

}  // namespace platform::Notices
