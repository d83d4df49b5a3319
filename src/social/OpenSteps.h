#pragma once
#include <functional>
#include <string>

#include "engine/List.h"
#include "engine/Task.h"
#include "state/OpenStep.h"

namespace platform::Documents {
struct Document;
}

// What the player owns lies in one file, what others gave or get in another, and the game may end between the two. So
// the record notes what is still to be done outside, in the same save as what was paid for it. Each step may be done
// twice without harm.
//
//   const OpenStep removal{OpenStepKind::RemoveDocument, gift};
//   {
//     const SaveLater together;
//     manager.AddGoldCoinCount(amount);
//     OpenSteps::Note(removal);
//     SaveLater::Now();
//   }
//   OpenSteps::Do(removal);
namespace ZARN_QOX::OpenSteps {

// Whoever notes a step also does it, now or when a page is left. Until then nobody else does.
void Note(OpenStep step);
// Does a noted step; false when it failed. Then it stays noted, and DoAll tries again; but with `undo` the note goes,
// in one save with what `undo` gives back.
engine::Task<bool> Do(OpenStep step, std::function<void()> undo = nullptr);
void NoteAndDo(const OpenStep& step);  // for what nobody waits for
void Forget(const OpenStep& step);     // it is not to be done any more

// Does what earlier runs and failed tries have left, in order. At each start, and before anything is listed, counted or
// asked for that a step may have settled.
engine::Task<> DoAll();
// Whether the player has had it already: it is left out of lists and counts and pays nothing more, also while nobody
// can be told, and when the button of its row is pressed again.
bool IsSettled(OpenStepKind kind, const std::string& path);
// How many documents of a collection wait for the player.
int CountOpen(const std::string& collection, const List<platform::Documents::Document>& documents);

// How much of a shared value the player has had already.
int StillToSubtract(const std::string& value);

}  // namespace ZARN_QOX::OpenSteps
