#pragma once

// The stars that players give to chapters, in the file that all copies of the game share. It answers the "local:"
// addresses of the rating service.
namespace platform::ChapterRatings {

void Serve();

}  // namespace platform::ChapterRatings
