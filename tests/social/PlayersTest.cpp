/*
 * Checks three small helpers behind the rows of other players: the lookup of a flag by country,
 * the lookup of a face by number, and the ordered collection of rows. What servers and other
 * players send may be odd, so the cases are mostly values that match nothing directly.
 */
#include <gtest/gtest.h>

#include "engine/Object.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMWorldFlags.h"

// Faces, flags and rows of other players.

using namespace ZARN_QOX;

TEST(Players, HaveTheFlagOfTheirCountryHoweverItIsWritten) {
  QMWorldFlags& flags = Object::Make("flags").Add<QMWorldFlags>();
  flags.NoFlagSprite = "none";
  // Each name is its own picture here, so the answer tells which entry was found.
  for (const char* name : {"Germany", "Netherlands", "Turkey", "Congo", "Curacao"}) flags.WorldFlags.Add({name, name});
  // Articles, accents and longer official names still lead to the entry, but "turkey" in small
  // letters doesn't; whatever isn't found gets NoFlagSprite.
  for (const auto& [received, shown] :
       std::initializer_list<std::pair<const char*, const char*>>{{"Germany", "Germany"},
                                                                  {"The Netherlands", "Netherlands"},
                                                                  {"Türkiye", "Turkey"},
                                                                  {"Republic of the Congo", "Congo"},
                                                                  {"Congo Republic", "Congo"},
                                                                  {"Curaçao", "Curacao"},
                                                                  {"turkey", "none"},
                                                                  {"Atlantis", "none"},
                                                                  {"", "none"}})
    EXPECT_EQ(flags.GetWorldFlag(received), shown) << received;
}

TEST(Players, HaveAFaceWhateverNumberTheySend) {
  QMUserProfileImages& faces = Object::Make("faces").Add<QMUserProfileImages>();
  faces.UserProfileImages = {"baker", "ferryman"};
  EXPECT_EQ(faces.GetUserProfileImages(1), "ferryman");
  // With two faces the numbers are 0 and 1; both 2 and -1 fall back to the first face.
  EXPECT_EQ(faces.GetUserProfileImages(2), "baker");
  EXPECT_EQ(faces.GetUserProfileImages(-1), "baker");
}

TEST(Players, StandInTheOrderInWhichTheyCame) {
  PlayerRows rows;
  for (const char* id : {"C", "A", "B"}) rows.Set(id, id);
  // Setting a known id again replaces its row but keeps its place: A stays between C and B.
  rows.Set("A", "new");
  std::string all;
  for (const auto& [id, row] : rows) all += id + "=" + row + " ";
  EXPECT_EQ(all, "C=C A=new B=B ");
  EXPECT_EQ(rows.Find("D"), nullptr);
}
