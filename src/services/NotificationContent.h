/*
 * Holds the title and the text of one reminder.
 */
#pragma once
#include <string>

#include "engine/Type.h"

namespace ZARN_QOX {

struct NotificationContent {
  std::string title, text;
  FIELDS(title, text)
};

}  // namespace ZARN_QOX
