#pragma once
#include <string>

#include "engine/Type.h"

namespace ZARN_QOX {

// Saves keep the numbers: a new kind comes last.
ENUM(OpenStepKind, AddDocument, RemoveDocument, ResetClaims, SubtractValue, AddFriend, AddClaim, EndChallenge,
     BeginChallenge)

// What is still to be done outside the game, after the player has paid or was paid for it, or has accepted an
// invitation.
struct OpenStep {
  OpenStepKind kind = OpenStepKind::AddDocument;
  // Of the document; the player whose claims are reset; who becomes a friend, and the request if they are asked first;
  // the value, and the mark that counts once; the player who gets a claim, and the challenge that pays it; the
  // challenge that has ended, and how; the one that was sent.
  std::string path;
  // Of a document that is added, as JSON; how much is subtracted; what is told of a challenge; who asks for friendship.
  std::string fields;
  FIELDS(kind, path, fields)

  bool IsSame(const OpenStep& other) const { return kind == other.kind && path == other.path; }
};

}  // namespace ZARN_QOX
