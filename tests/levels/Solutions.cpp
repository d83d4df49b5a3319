/*
 * Holds a table from the name of a board to a function that solves it by acting on a Player, and
 * looks boards up in it. The simpler boards are fixed lists of clicks, drags or exchanges; the
 * others are left to helpers made for a level or a kind of board. The fixed lists do not look at
 * the board: they fit one starting arrangement, and many of them only in the order given.
 */
#include "tests/levels/Solutions.h"

#include <map>

#include "engine/Numbers.h"
#include "tests/levels/Cinema.h"
#include "tests/levels/House.h"
#include "tests/levels/Steamer.h"
#include "tests/levels/Tower.h"
#include "tests/levels/boards/BrassPicture.h"
#include "tests/levels/boards/Exchanges.h"
#include "tests/levels/boards/Packing.h"
#include "tests/levels/boards/Station.h"
#include "tests/levels/boards/TurnBoards.h"
#include "tests/levels/boards/Ways.h"

namespace {

using Ways::Nth;

// One after the other, with a pause behind each
void Press(Player& game, const std::string& board, std::initializer_list<const char*> buttons, float pause = 0) {
  for (const char* const button : buttons) {
    game.Click(board + "/" + button);
    if (pause > 0) game.Wait(pause);
  }
}

// The keys are level and board, spelled as SolutionOf receives them. If a key were entered twice,
// the map would keep the first entry and silently drop the other.
const std::map<std::string, Solution> solutions = {
    {"901/arrows",
     [](Player& game) {
       House(game).PressArrows({"down", "up", "down", "down", "up"});
     }},
    {"901/drone", [](Player& game) { House(game).BuildDrone(); }},

    {"902/lasers",
     [](Player& game) {
       constexpr int taps[] = {6, 3, 3, 3};
       // Mirror 0 gets 6 taps and the others 3 each, 15 in all.
       for (int mirror = 0; mirror < 4; ++mirror)
         for (int tap = 0; tap < taps[mirror]; ++tap) game.Click("lasers/game/" + Nth("mirror", mirror) + "/mount");
     }},

    {"903/statues1",
     [](Player& game) {
       // Both exchanges involve oldman, so the second builds on the first and they cannot change
       // places.
       Tower(game).Exchange("statues1/oldman", "statues1/child");
       Tower(game).Exchange("statues1/oldman", "statues1/woman");
     }},
    {"903/statues2",
     [](Player& game) {
       Tower(game).Exchange("statues2/king", "statues2/jester");
       Tower(game).Exchange("statues2/king", "statues2/knight");
     }},
    {"903/slide", [](Player& game) { Tower(game).SlideAll(); }},
    {"903/pins", [](Player& game) { Tower(game).PutAllOnDial(); }},

    {"904/leaves",
     [](Player& game) {
       // Eight pairs in which each leaf from 0 to 15 appears once. The first pair sets the type of
       // the list, so the others can be plain braces.
       for (const auto& [one, other] : {std::pair(0, 8), {1, 3}, {2, 12}, {4, 14}, {5, 13}, {6, 10}, {7, 9}, {11, 15}})
         for (const int leaf : {one, other}) {
           game.Click("leaves/rail/" + Nth("leaf", leaf));
           game.Wait(0.6f);
         }
     }},
    {"904/gems",
     [](Player& game) {
       // Each stone from 1 to 8 is the second of a pair once and is not clicked after that. So 5
       // has to do its part with 1, 2 and 4 before 7 is paired with it, and 9 is the one that
       // never comes second.
       for (const auto& [one, other] : {std::pair(5, 1), {5, 2}, {9, 3}, {5, 4}, {7, 5}, {9, 6}, {9, 7}, {9, 8}}) {
         game.Click("gems/stones/" + engine::ToText(one));
         game.Click("gems/stones/" + engine::ToText(other));
         game.Wait(0.6f);
       }
     }},
    {"904/tiles",  // the upper ones first, as they lie in the part
     [](Player& game) {
       // Thirty pairs in which each number from 0 to 59 appears once. Numbers from 40 on belong to
       // the other table, counted from 0 there: 57 is tile 17 of table/1.
       constexpr std::pair<int, int> pairs[] = {
           {16, 57}, {32, 42}, {40, 50}, {41, 51}, {43, 45}, {44, 53}, {47, 58}, {48, 56}, {49, 55}, {52, 59},
           {0, 27},  {1, 24},  {2, 25},  {3, 6},   {4, 54},  {5, 29},  {7, 34},  {8, 14},  {9, 20},  {12, 28},
           {13, 26}, {15, 17}, {22, 33}, {30, 35}, {31, 37}, {38, 46}, {10, 36}, {11, 39}, {18, 23}, {19, 21}};
       for (const auto& [one, other] : pairs)
         for (const int tile : {one, other}) game.Click(tile < 40 ? Nth("table/0", tile) : Nth("table/1", tile - 40));
     }},

    {"905/path", [](Player& game) { Cinema(game).Push(0, "durrdldlrr"); }},
    {"905/planks",
     [](Player& game) {
       for (int place = 0; place < 3; ++place) Cinema(game).Exchange(place, place + 3);
     }},
    {"905/letters", [](Player& game) { Cinema(game).Type("BPMUKV"); }},
    {"905/photo",
     [](Player& game) {
       // The swaps share places, so their order counts: place 3 takes part in the first four.
       // Place 4 is not touched.
       for (const auto& [one, other] : {std::pair(0, 3), {1, 3}, {2, 3}, {3, 6}, {5, 6}, {6, 7}, {7, 8}})
         Cinema(game).Swap(one, other);
     }},
    {"905/columns",
     [](Player& game) {
       Cinema(game).Draw(1, 0.75f);
       Cinema(game).Draw(3, 0.25f);
     }},

    {"906/pattern",
     [](Player& game) {
       // The pointer stays down from the first dot to the Release after the last. The short wait
       // gives the game time to see it at each dot; the moves alone would follow each other at
       // once.
       game.Press("pattern/dot");
       for (const int dot : {3, 4, 1, 2, 5, 8}) {
         game.Move(game.Where(Nth("pattern/dot", dot)));
         game.Wait(0.05f);
       }
       game.Release();
     }},
    {"906/wheels",
     [](Player& game) {
       Press(game, "wheels", {"wheel/up", "wheel/up", "wheel[1]/up", "wheel[1]/up", "wheel[2]/down"});
     }},
    {"906/buttons",
     [](Player& game) {
       Press(game, "buttons", {"up", "up", "down", "up", "down", "down"}, 0.3f);
     }},
    {"906/hex",
     [](Player& game) {
       constexpr std::pair<int, int> cells[] = {{0, 3}, {1, 6}, {0, 4}, {1, 6}, {2, 4},
                                                {3, 6}, {5, 2}, {4, 6}, {5, 3}, {4, 6}};
       // Turns a cell into the pixel of its middle, at 64 pixels to a unit around (640, 360). Even
       // columns are shifted by half a cell. For column 0, row 3: x is -2.25, which gives 496, and
       // y is 3.9 - 1.0392 * 3.5 = 0.263, which gives about 377.
       for (const auto& [column, row] : cells) {
         const float x = -2.25f + 0.9f * static_cast<float>(column);
         const float y = 3.9f - 1.0392f * (static_cast<float>(row) + (column % 2 ? 0 : 0.5f));
         game.Click(engine::Vector2{640 + 64 * x, 360 + 64 * y});
         game.Wait(0.5f);
       }
     }},

    {"907/dial",
     [](Player& game) {
       for (const float turn : {60.0f, -90.0f, 120.0f}) Steamer(game).TurnPointer(turn);
     }},
    {"907/lamps",
     [](Player& game) {
       // Indexed by lamp: lamp 2 needs one press, lamp 3 two.
       constexpr int presses[] = {3, 3, 1, 2};
       for (int lamp = 0; lamp < 4; ++lamp) Steamer(game).TurnLamp(lamp, presses[lamp]);
     }},
    {"907/symbols",
     [](Player& game) {
       for (const char* const ring : {"left", "left", "right"}) Steamer(game).TurnRing(ring);
     }},
    {"907/map",
     [](Player& game) {
       for (int piece = 0; piece < 9; ++piece) Steamer(game).PutRight(piece);
     }},

    {"908/swap",
     [](Player& game) {
       // For each shape, piece 0 is clicked with piece 1 and then piece 1 with piece 2, which
       // makes six exchanges of two clicks each.
       for (const std::string shape : {"pieces/round", "pieces/square", "pieces/pointed"})
         for (const int piece : {0, 1}) {
           game.Click(Nth(shape, piece));
           game.Click(Nth(shape, piece + 1));
           game.Wait(0.5f);
         }
     }},

    // Those that lie on places 4, 0, 11 and 15 then
    {"909/rings",
     [](Player& game) {
       Press(game, "rings/game/floor", {"tile[4]", "tile[8]", "tile[11]", "tile[7]"}, 0.8f);
     }},

    {"910/sliders",
     [](Player& game) {
       // One BrassPicture serves all four grooves, so whatever it keeps lasts from one to the
       // next.
       BrassPicture picture(game);
       for (int groove = 0; groove < 4; ++groove) picture.PutRight(groove);
     }},
    {"910/pipes", [](Player& game) { SolvePipes(game); }},

    {"911/parcels",
     [](Player& game) {
       for (const auto& [one, other] : {std::pair("A", "E"), {"B", "F"}, {"C", "D"}})
         Station(game).Exchange(one, other);
     }},
    {"911/keypad",
     [](Player& game) {
       Press(game, "keypad", {"8", "2", "7", "6", "enter"});
     }},
    {"911/rails", [](Player& game) { Ways::Rails{game}.Solve(); }},
    {"911/clock", [](Player& game) { Station(game).TurnHand(900, 60); }},

    {"912/plates", [](Player& game) { Packing::SolvePlates(game); }},
    {"912/colours",
     [](Player& game) {
       Press(game, "colours", {"blue-123", "yellow-24", "blue-45", "yellow-56"});
     }},

    {"913/monsters", [](Player& game) { SolveMonsters(game); }},

    {"914/keypad",
     [](Player& game) {
       Press(game, "keypad", {"5", "6", "7", "5", "enter"});
     }},
    {"914/moon", [](Player& game) { Exchanges::SolveMoon(game); }},

    {"915/figures", [](Player& game) { SolveFigures(game); }},

    {"916/signs",
     [](Player& game) {
       // Two presses for window, three for window[2] and one for window[3]; window[1] stays as it
       // is.
       Press(game, "signs", {"window", "window", "window[2]", "window[2]", "window[2]", "window[3]"});
     }},
    {"916/gems", [](Player& game) { Ways::StarGate{game}.Solve(); }},

    {"917/flags",
     [](Player& game) {
       // One press for place, three for place[1] and two for place[3]; place[2] stays as it is.
       Press(game, "flags", {"place", "place[1]", "place[1]", "place[1]", "place[3]", "place[3]"});
     }},
    {"917/rings", [](Player& game) { SolveRings(game); }},

    {"918/jetty", [](Player& game) { Packing::SolveJetty(game); }},
    {"918/track", [](Player& game) { Ways::Track{game}.Solve(); }},

    {"919/stars",
     [](Player& game) {
       // Stars go by name and places by index. Where is asked anew for each drag, just before it
       // starts.
       for (const auto& [star, place] : {std::pair("1", 5), {"3", 2}, {"4", 1}})
         game.Drag(std::string("ring/") + star, game.Where(Nth("stars/places/Point", place)));
     }},
    {"919/pictures", [](Player& game) { Exchanges::SolvePictures(game); }},
    {"919/tiles", [](Player& game) { Exchanges::SolveTiles(game); }},
    {"919/bands",
     [](Player& game) {
       // y is where a drag starts, and each colour is 92 pixels of way: the first drag runs from
       // 480 to 480 + 184 = 664, the last from 204 to 296.
       for (const auto& [y, colours] : {std::pair(480.0f, 2), {388, 4}, {204, 1}}) {
         game.Drag(engine::Vector2{640, y}, engine::Vector2{640, y + 92 * colours}, 0.5f);
         game.Wait(1);
       }
     }},

    {"920/cables", [](Player& game) { Ways::Cables(game).Solve(); }},
};

}  // namespace

// A board that is not in the table gives a Solution made from nullptr, so the caller has to test
// the result before calling it.
Solution SolutionOf(const std::string& board) {
  const auto known = solutions.find(board);
  return known == solutions.end() ? nullptr : known->second;
}
