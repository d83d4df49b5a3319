/*
 * Reads one small document through engine::Xml and compares the texts of the elements found,
 * either at any depth or among direct children. A name that isn't there must give a none element
 * that can itself be searched, and a broken document must throw a std::runtime_error that begins
 * with the line of the damage.
 */
#include "engine/Xml.h"

#include <gtest/gtest.h>

#include <stdexcept>

using engine::Xml;

namespace {

// Brackets keep the texts apart, so an empty one still shows as [].
std::string Joined(const std::vector<Xml>& elements) {
  std::string text;
  for (const Xml& element : elements) text += "[" + element.Text() + "]";
  return text;
}

// The commented-out book and the Book with a capital must not be found as book. The entity, the
// CDATA, the outer spaces and the inner tag test how a text is put together.
const char* const shelf = R"(<?xml version="1.0" encoding="utf-8"?>
<!-- <book>hidden</book> -->
<shelf>
  <row><book><title> Doors &amp; keys </title></book><vase/><book><title><![CDATA[<Öl>]]></title></book></row>
  <book><title>The <i>third</i> floor</title></book>
  <Book>another name</Book>
</shelf>)";

}  // namespace

TEST(Xml, IsReadByTheNamesOfItsElements) {
  const Xml xml = Xml::Parse(shelf);
  EXPECT_EQ(xml.First("title").Text(), "Doors & keys");
  EXPECT_EQ(Joined(xml.All("book")), "[Doors & keys][<Öl>][The third floor]");
  // All finds three books, but two of them lie one level deeper, in the row.
  EXPECT_EQ(Joined(xml.First("shelf").Children("book")), "[The third floor]") << "not those of the row";
  EXPECT_EQ(Joined(xml.Children("shelf")[0].Children("row")[0].Children("book")), "[Doors & keys][<Öl>]");
  EXPECT_FALSE(xml.First("vase").IsNone());
  EXPECT_EQ(xml.First("vase").Text(), "");
}

TEST(Xml, AnswersNoneForWhatIsMissing) {
  const Xml missing = Xml::Parse(shelf).First("lamp");
  EXPECT_TRUE(missing.IsNone());
  EXPECT_EQ(missing.Text(), "");
  EXPECT_TRUE(missing.First("book").IsNone());
  EXPECT_TRUE(missing.All("book").empty());
  EXPECT_TRUE(missing.Children("book").empty());
}

TEST(Xml, SaysWhereItIsDamaged) {
  const struct {
    const char* text;
    const char* line;
  } cases[] = {{"", "line 1: "},
               {"not found", "line 1: "},
               {"<shelf>\n<book>\n</shelf>", "line 3: "},
               {"<shelf>\n<book>half", "line 2: "}};
  for (const auto& expected : cases) try {
      Xml::Parse(expected.text);
      // Reached only if Parse throws nothing.
      ADD_FAILURE() << expected.text;
    } catch (const std::runtime_error& error) {
      EXPECT_TRUE(std::string(error.what()).starts_with(expected.line)) << expected.text << ": " << error.what();
    }
}
