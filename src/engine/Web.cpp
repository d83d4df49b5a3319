#include "engine/Web.h"
namespace engine {
void Web::DeliverAnswers() {}
}  // namespace engine
