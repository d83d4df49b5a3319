// make-flags: draws the flags of the players' countries, one line of flags.txt each, and lists them for the game.
// Call it from the project's folder when a line has changed: build/test/make-flags.
#include <algorithm>
#include <map>
#include <sstream>

#include "../MakeLevels.h"

namespace {

using Words = std::vector<std::string>;

// What may lie on a flag of 36 × 24. $0 is the first word behind the shape's name, and so on; one that is left out is
// 0.
const std::map<std::string, std::string> shapes = {
    {"box", R"(<rect x="$1" y="$2" width="$3" height="$4" fill="$0"/>)"},
    {"disc", R"(<circle cx="$1" cy="$2" r="$3" fill="$0"/>)"},
    {"ring", R"(<circle cx="$1" cy="$2" r="$3" fill="none" stroke="$0" stroke-width="$4"/>)"},
    {"triangle", R"(<path d="M0 0L$1 12L0 24Z" fill="$0"/>)"},
    {"cross", R"(<path d="M0 12H36M$1 0V24" stroke="$0" stroke-width="$2"/>)"},
    {"saltire", R"(<path d="M0 0L36 24M36 0L0 24" stroke="$0" stroke-width="$1"/>)"},
    {"star",
     R"svg(<path transform="translate($1 $2) rotate($4) scale($3)" fill="$0")svg"
     R"svg( d="M0 -1L.225 -.309H.951L.363 .118L.588 .809L0 .382L-.588 .809L-.363 .118L-.951 -.309H-.225Z"/>)svg"},
    {"crescent", R"svg(<path transform="translate($1 $2) rotate($4) scale($3)" fill="$0")svg"
                 R"svg( d="M.845 -.535A1 1 0 1 0 .845 .535A.8 .8 0 1 1 .845 -.535Z"/>)svg"},
    {"line", R"(<path d="$2" fill="none" stroke="$0" stroke-width="$1"/>)"},
    {"shape", R"(<path d="$1" fill="$0"/>)"},
};

// Colours side by side; "#ffffff*2" is twice as wide as the others.
std::string Stripes(const Words& colors, bool areRows) {
  std::vector<std::pair<std::string, double>> stripes;
  double sum = 0;
  for (const std::string& color : colors) {
    const size_t star = color.find('*');
    // Without a star, find gives npos, substr then takes the whole word and the weight is 1. What
    // follows a star must begin with a number, or std::stod throws.
    stripes.emplace_back(color.substr(0, star), star == std::string::npos ? 1 : std::stod(color.substr(star + 1)));
    sum += stripes.back().second;
  }
  std::ostringstream svg;
  double begin = 0;
  // Each reaches to the end and is covered by the next, so that no gap shines through.
  for (const auto& [color, width] : stripes) {
    // With rows only the upper edge moves, with columns only the left one; the right and lower
    // edges stay at 36 and 24. The order of the colours matters, as later stripes cover earlier
    // ones.
    svg << "    <path d=\"M" << (areRows ? 0 : begin) << ' ' << (areRows ? begin : 0) << "H36V24H"
        << (areRows ? 0 : begin) << "Z\" fill=\"" << color << "\"/>\n";
    // Weights become shares of the flag's side: rows weighing 1, 2 and 1 have the sum 4, so they
    // begin at 0, 6 and 18 of 24.
    begin += width / sum * (areRows ? 24 : 36);
  }
  return svg.str();
}

std::string Shape(const std::string& name, const Words& words) {
  if (name == "rows" || name == "columns") return Stripes(words, name == "rows");
  std::string svg = "    ";
  const std::string& form = shapes.at(name);
  for (size_t i = 0; i < form.size(); ++i) {
    if (form[i] != '$') {
      svg += form[i];
      continue;
    }
    // Just one digit is read after the dollar sign, so a template can reach no more than ten
    // words. "disc red 18 12 6" puts red into fill, 18 and 12 into the centre and 6 into the
    // radius.
    const auto place = static_cast<size_t>(form[++i] - '0');
    svg += place < words.size() ? words[place] : "0";
  }
  return svg + '\n';
}

// Rows and columns aren't in the map because they take any number of colours, which a template
// can't.
bool IsShape(const std::string& word) { return word == "rows" || word == "columns" || shapes.contains(word); }

// Gathers words behind a shape's name until the next shape or the end of the line, so later shapes
// lie on top. Words part at white space: the path of a line or shape must be written without any,
// with commas instead.
std::string Drawing(const std::string& line, const std::map<std::string, std::string>& drawn) {
  std::istringstream words(line);
  std::string svg, name;
  Words details;
  const auto finish = [&] {
    if (!name.empty()) svg += Shape(name, details);
    details.clear();
  };
  for (std::string word; words >> word;) {
    if (word == "britain") {  // in the upper corner
      finish();
      // Otherwise the next finish would draw the shape before it a second time, without its
      // details.
      name.clear();
      svg +=
          "    <svg width=\"18\" height=\"12\" viewBox=\"0 0 36 24\">\n" + drawn.at("United Kingdom") + "    </svg>\n";
    } else if (IsShape(word)) {
      finish();
      name = word;
    } else if (name.empty()) {
      throw std::runtime_error("no such shape: " + word);
    } else {
      details.push_back(word);
    }
  }
  finish();
  return svg;
}

}  // namespace

int main() {
  std::ifstream file("tools/make-flags/flags.txt");
  std::map<std::string, std::string> drawn;
  std::string list;
  for (std::string line; std::getline(file, line);) {
    const size_t colon = line.find(':');
    if (line.starts_with('#') || colon == std::string::npos) continue;
    const std::string country = line.substr(0, colon);
    // Kept without the svg frame around it, so that a later line can put it into its corner. The
    // line of the United Kingdom must therefore come before those that use "britain", or at
    // throws.
    drawn[country] = Drawing(line.substr(colon + 1), drawn);
    std::string name;
    for (const char letter : country) name += letter == ' ' ? '-' : static_cast<char>(std::tolower(letter));
    // The border is one unit wide and half of it falls on each side of its line: inset by .5, with
    // a radius of 3.5 instead of 4, it ends just at the clipped edge.
    levels::Write(
        "assets/art/social/flags/" + name + ".svg",
        "<svg width=\"36\" height=\"24\" viewBox=\"0 0 36 24\" xmlns=\"http://www.w3.org/2000/svg\">\n  <title>" +
            country +
            "</title>\n  <clipPath id=\"shape\"><rect width=\"36\" height=\"24\" rx=\"4\"/></clipPath>\n"
            "  <g clip-path=\"url(#shape)\">\n" +
            drawn[country] +
            "  </g>\n  <rect x=\".5\" y=\".5\" width=\"35\" height=\"23\" rx=\"3.5\" fill=\"none\" "
            "stroke=\"#3b2a26\" opacity=\".3\"/>\n</svg>\n");
    list += (list.empty() ? "" : ",\n") +
            ("    { \"Name\": \"" + country + "\", \"Flag\": \"art/social/flags/" + name) + ".png\" }";
  }
  levels::Write("assets/parts/social/flags.json",
                "// Made by tools/make-flags.\n{ \"name\": \"flags\", \"components\": { \"QMWorldFlags\": {\n"
                "  \"NoFlagSprite\": \"art/social/flags/none.png\",\n  \"WorldFlags\": [\n" +
                    list + " ] } } }\n");
}
