#pragma once
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Names.h"
#include "engine/Object.h"
#include "engine/Report.h"
#include "level/Names.h"

// What players would stumble over on the pages of a scene: captions too long for their place in one of the languages,
// buttons that do nothing or make no sound, panels that come over them, pages that can't be left, things that are gone
// once they were opened. What nothing ever shows is left out.
class Pages {
 public:
  explicit Pages(engine::Report& report) : report(report) {}
  void Check(const engine::Scene& scene);

 private:
  void CheckSayings(engine::Component& component, const QM_Common::AlphaTextManager* captions);
  void CheckWhatItReplaces(const engine::Object& object);
  void CheckWhatItHides(const engine::Object& object);
  void CheckWhatItCovers(const engine::Object& object);
  void CheckWhatTwinkles(const engine::Object& object);
  void CheckCaption(engine::Text* text, std::string_view field, const std::string& key);
  bool Works(const engine::Object& button) const;  // somebody hears its click
  bool HasWayOut(const engine::Object& page) const;
  bool MayAppear(const engine::Object& object) const;

  engine::Report& report;
  std::set<const engine::Entity*> named;                   // by fields and calls of the scene's components
  std::set<const engine::Object*> heldByCode, calledUpon;  // the same, of these objects or anything on them
  std::set<const engine::Button*> loud;
  std::vector<const engine::Object*> buttons;  // that are there when their page opens
  std::set<const engine::Object*> glitter;     // what a level's player can turn off
};
