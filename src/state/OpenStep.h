#pragma once
#include <string>

#include "engine/Type.h"

namespace ZARN_QOX {

// Saves keep the numbers: a new kind comes last.
ENUM(OpenStepKind, AddDocument, RemoveDocument, ResetClaims, SubtractValue, AddFriend)

// What is still to be done outside the game, after the player has paid or was paid for it, or has accepted an
// invitation.
struct OpenStep {
  OpenStepKind kind = OpenStepKind::AddDocument;
  std::string path;  // of the document; for claims the player's id, for friends theirs; of the value, and the mark that
                     // counts once
  std::string fields;  // of a document that is added, as JSON; how much is subtracted
  FIELDS(kind, path, fields)

  bool IsSame(const OpenStep& other) const { return kind == other.kind && path == other.path; }
};

}  // namespace ZARN_QOX
