/*
 * Looks through a loaded scene for what would trouble a player: captions too long for their place,
 * buttons that do nothing, pictures with holes, panels that come in the way, pages without a way
 * out. Pages::Check walks the scene three times: it collects who names whom, then the buttons and
 * the caption's strip, and only then judges each object. The sets from the first walk are shared
 * by the later checks, which give wrong answers before that walk is complete. Findings go to
 * `report`, whose `place` has to be set before a problem is reported.
 */
#include "Pages.h"

#include <SDL.h>

#include <algorithm>
#include <cctype>

#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Moments.h"
#include "engine/Picture.h"
#include "engine/Pictures.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/story/AlphaTextManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/BaseDialogueManager.h"
#include "level/story/TaskManager.h"
#include "level/views/Partical.h"
#include "state/ButtonSound.h"
#include "state/LocalizationManager.h"
#include "state/LocalizeText.h"
#include "state/LocalizedText.h"

using namespace engine;
using namespace ZARN_QOX;

namespace {

constexpr int readable = 16;            // the smallest letters, in canvas units
constexpr Vector2 covering{1200, 700};  // what is larger leaves nothing beside it to touch
constexpr double leastReplaced = 0.4;   // of a picture that gives way to another

// The object comes before its children, and those that are switched off are visited too.
template <class Use>
void EachObject(const Object& object, const Use& use) {
  use(object);
  for (int i = 0; i < object.ChildCount(); ++i) EachObject(object.Child(i), use);
}

// Calls use(value, kind) for what is neither a list nor a record, however deep it lies in them.
template <class Use>
void EachValue(void* value, const Type& type, const Use& use) {
  if (type.kind == Kind::List)
    for (int i = 0; i < type.count(value); ++i) EachValue(type.at(value, i), type.element(), use);
  else if (type.kind == Kind::Record)
    for (const Member& member : type.members()) EachValue(member.In(value), *member.type, use);
  else
    use(value, type);
}

// Calls use(target, whether a call of the scene names it and no field).
template <class Use>
void EachTarget(void* value, const Type& type, const Use& use) {
  // An empty reference is passed on as null, so `use` has to bear that.
  EachValue(value, type, [&use](void* some, const Type& its) {
    if (its.kind == Kind::Reference) use(its.target(some), false);
    if (its.kind != Kind::SceneEvent) return;
    for (const SceneCall& call : static_cast<SceneEvent*>(some)->calls) use(call.target.Get(), true);
  });
}

// Takes the texts among the arguments of scene calls along with the plain ones, whether they are
// keys or not.
template <class Use>
void EachText(void* value, const Type& type, const Use& use) {
  EachValue(value, type, [&use](void* some, const Type& its) {
    if (its.kind == Kind::Text) use(*static_cast<std::string*>(some));
    if (its.kind != Kind::SceneEvent) return;
    for (const SceneCall& call : static_cast<SceneEvent*>(some)->calls)
      for (const Value& argument : call.arguments)
        if (argument.kind == Value::Kind::Text) use(argument.text);
  });
}

// A component stands for the object that owns it. Null stays null, as dynamic_cast of a null
// pointer gives null.
const Object* ObjectOf(const Entity* entity) {
  const auto* component = dynamic_cast<const Component*>(entity);
  return component ? &component->Owner() : dynamic_cast<const Object*>(entity);
}

// Both sides must reach the limit: 1200 x 700 covers, 1300 x 690 doesn't. A picture that takes no
// touches itself still counts when a Button is on its object.
bool Covers(const Object& object) {
  const auto* picture = object.Get<Picture>();
  if (!picture || picture->LetsThrough() || !(picture->TakesTouches() || object.Get<Button>())) return false;
  const Vector2 size = object.Size();
  return size.x >= covering.x && size.y >= covering.y;
}

// Two letters anywhere are enough: "OK" has a word, "x 3" and "10:30" have none.
bool HasWord(const std::string& text) {
  return std::ranges::count_if(text, [](unsigned char letter) { return std::isalpha(letter); }) > 1;
}

// A single line may be a little higher than its place.
bool Fits(Text& text, const std::string& caption) {
  // The caption is really written into the text and stays there, because size and layout are asked
  // of what it holds.
  text.Write(caption);
  const Vector2 room = text.Owner().Size(), size = text.OwnSize();
  const Text::Written& written = text.Layout();
  const bool sticksOut = size.x > room.x + 1 || (written.lines.size() > 1 && size.y > room.y + 1);
  // Letters laid out at 14 are too small if the text asks for 20, but not if it asks for 12: that
  // was chosen for it.
  return !sticksOut && (written.size >= readable || text.FontSize() < readable);
}

// Where a picture lets nothing through, asked in the coordinates of its object.
class Shape {
 public:
  // The object must have a Picture. The loaded surface is freed as soon as it has been converted;
  // the copy, owned by `pixels`, has one 32-bit number a pixel with alpha in its top byte, on
  // which both questions below rely.
  explicit Shape(const Object& object)
      : box(object.LocalBox()),
        pixels(SDL_ConvertSurfaceFormat(std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>(
                                            Pictures::Load(object.Get<Picture>()->Shown()), SDL_FreeSurface)
                                            .get(),
                                        SDL_PIXELFORMAT_ARGB8888, 0),
               SDL_FreeSurface) {}
  // Seams between two of its shapes may shine a little.
  bool HasHoles() const {
    for (int y = 0; y < pixels->h; ++y) {
      // Rows are `pitch` bytes apart, which may be more than the width times four.
      const auto* row = reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(pixels->pixels) + y * pixels->pitch);
      // One pixel is enough. Alpha goes from 0 to 255: 199 is a hole, 200 isn't.
      if (std::any_of(row, row + pixels->w, [](uint32_t pixel) { return pixel >> 24 < 200; })) return true;
    }
    return false;
  }
  bool Has(Vector2 place) const {
    const Vector2 end = box.End();
    // The box is stretched over the pixels, and y is turned round, since it grows upwards in the
    // box and downwards in the picture. With a box from -50 to 50 and 200 rows, y = 49 falls into
    // row (50 - 49) / 100 * 200 = 2.
    const int x = static_cast<int>((place.x - box.at.x) / (end.x - box.at.x) * static_cast<float>(pixels->w));
    const int y = static_cast<int>((end.y - place.y) / (end.y - box.at.y) * static_cast<float>(pixels->h));
    // The lower edges are compared before the cast, which cuts towards zero: a place half a pixel
    // outside would become pixel 0 and seem to be inside.
    if (place.x < box.at.x || place.y < box.at.y || x >= pixels->w || y < 0 || y >= pixels->h) return false;
    // The top bit of alpha: 1 from 128 on, so what is half transparent or more doesn't count as
    // filled.
    return reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(pixels->pixels) + y * pixels->pitch)[x] >> 31;
  }

 private:
  Box box;
  std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> pixels;
};

// How much of one picture the other fills.
double PartFilled(const Object& before, const Object& after) {
  const Shape old(before), now(after);
  // From the old picture's own coordinates to the world, and from there into those of the new one,
  // so that the two may be moved, turned or scaled differently.
  const Transform way = after.ToWorld().Inverse() * before.ToWorld();
  const Box box = before.LocalBox();
  int all = 0, filled = 0;
  // Samples every second unit, beginning 1 inside the edge: a box of 100 x 60 gives 50 * 30 = 1500
  // points. Only those where the old picture is solid are counted.
  for (float y = box.at.y + 1; y < box.End().y; y += 2)
    for (float x = box.at.x + 1; x < box.End().x; x += 2)
      if (old.Has({x, y})) {
        const Vector3 there = way({x, y, 0});
        ++all;
        filled += now.Has({there.x, there.y});
      }
  // An old picture without a solid point leaves no hole, so it counts as filled; this also avoids
  // dividing by zero.
  return all ? static_cast<double>(filled) / all : 1;
}

// With all that is on while the object itself is.
template <class Holds>
bool Shows(const Object& object, const Holds& holds) {
  // The object itself isn't asked whether it is on, so a closed page can be examined as if it were
  // open. Children that are off are skipped with everything below them.
  if (holds(object)) return true;
  for (int i = 0; i < object.ChildCount(); ++i)
    if (object.Child(i).IsSetActive() && Shows(object.Child(i), holds)) return true;
  return false;
}

// What has to be opened for the object to be there
const Object* PageOf(const Object& object) {
  // The nearest parent that is switched off, or null when all of them are on. Whether the object
  // itself is on plays no part.
  const Object* page = object.Parent();
  while (page && page->IsSetActive()) page = page->Parent();
  return page;
}

// Comes and goes for ever
bool Twinkles(const Track& track) {
  // Keys with the values 0, 1, 0 at index 1 twinkle; 0, 1 don't, as the last isn't 0. A track with
  // a single key is left out by `last > 0`, which also guards the access to an empty list.
  const auto isGone = [](const List<float>& key) { return key.Count() > 1 && key[1] == 0; };
  const int last = track.keys.Count() - 1;
  return track.what == Animated::Scale && last > 0 && isGone(track.keys[0]) && isGone(track.keys[last]);
}

}  // namespace

void Pages::Check(const Scene& scene) {
  // One Pages may check several scenes, and these hold pointers into the one before.
  named.clear();
  heldByCode.clear();
  calledUpon.clear();
  loud.clear();
  buttons.clear();
  glitter.clear();
  const auto each = [&](const auto& use) {
    for (const auto& root : scene.roots) EachObject(*root, use);
  };
  // `named` keeps the target as it is, component or object, while the other two sets keep the
  // object it belongs to. That is why Works asks `named` twice, for the button and for its object.
  const auto remember = [this](const Entity* target, bool isCall) {
    named.insert(target);
    (isCall ? calledUpon : heldByCode).insert(ObjectOf(target));
  };
  bool isLevel = false;  // its managers have sounds of their own
  each([&](const Object& object) {
    for (const auto& component : object.Components()) {
      // The sound's own reference to the button must not reach `remember`: it would make a button
      // that does nothing look as if something used it.
      if (const auto* sound = dynamic_cast<const ButtonSound*>(component.get())) {
        loud.insert(sound->button.Get());
        continue;
      }
      isLevel = isLevel || dynamic_cast<const QM_Common::BaseLevelManager*>(component.get());
      // No `continue` here: what a Partical names is remembered like the targets of other
      // components.
      if (const auto* sparkles = dynamic_cast<const QM_Common::Partical*>(component.get())) {
        for (const auto& entry : sparkles->gameObjectList) glitter.insert(entry.obj.Get());
        for (const auto& star : sparkles->starEffects) glitter.insert(star.Get());
      }
      for (const Member& member : component->GetClass().Members())
        EachTarget(member.In(component.get()), *member.type, remember);
    }
  });
  const QM_Common::AlphaTextManager* captions = nullptr;
  // A walk of its own, because a button or the caption's strip may stand behind the object that is
  // to be compared with it. The first AlphaTextManager found is the one that counts.
  each([&](const Object& object) {
    if (!captions) captions = object.Get<QM_Common::AlphaTextManager>();
    const auto* button = object.Get<Button>();
    if (button && button->IsClickable() && object.IsSetActive() && !Covers(object)) buttons.push_back(&object);
  });
  each([&](const Object& object) {
    for (const auto& component : object.Components()) CheckSayings(*component, captions);
    CheckWhatItReplaces(object);
    CheckWhatItHides(object);
    if (isLevel)
      CheckWhatTwinkles(object);
    else
      CheckWhatItCovers(object);
    // The checks above look at what is never shown too; those below would only report what nobody
    // gets to see.
    if (!MayAppear(object)) return;
    if (const auto* label = object.Get<LocalizeText>()) {
      report.place = Report::PlaceOf(*label);
      CheckCaption(label->TextUI ? label->TextUI.Get() : object.Get<Text>(), "localizationKey",
                   label->LocalizationKey());
    }
    if (const auto* label = object.Get<LocalizedText>()) {
      report.place = Report::PlaceOf(*label);
      CheckCaption(object.Get<Text>(), "LocalizationKey", label->LocalizationKey);
    }
    // Elsewhere such a text is a name: of a game, a language, a library.
    const auto* text = object.Get<Text>();
    // A text that something names is left out, since code may write another one into it.
    if (isLevel && text && HasWord(text->Shown()) && !object.Get<LocalizeText>() && !object.Get<LocalizedText>() &&
        !named.contains(text) && !named.contains(&object)) {
      report.place = Report::PlaceOf(*text);
      report.Problem("text",
                     "'" + text->Shown() +
                         "' is the same in all languages: it needs a LocalizeText or, as the name of a box, a picture");
    }
    if (const auto* button = object.Get<Button>(); button && button->IsClickable()) {
      report.place = Report::PlaceOf(*button);
      // One complaint a button: whether it is heard matters only once it does something, and only
      // in scenes where some button has a ButtonSound.
      if (!Works(object))
        report.Problem("click", "calls nothing, and nothing names the button");
      else if (!isLevel && !loud.empty() && button->HasOwnLook() && !loud.contains(button))
        report.Problem("click", "isn't heard: other buttons have a ButtonSound");
    }
    // Pages that are on from the beginning aren't asked about here.
    if (!object.IsSetActive() && Covers(object) && !HasWayOut(object)) {
      report.place = Report::PlaceOf(*object.Get<Picture>());
      report.Problem("covers everything, and no button leads out");
    }
  });
}

// What a level says: its managers write it into labels of their own, everything else into the caption's strip.
void Pages::CheckSayings(Component& component, const QM_Common::AlphaTextManager* captions) {
  report.place = Report::PlaceOf(component);
  // Without a label there is nothing to measure, and the text is passed over. A label without
  // TextUI writes into the Text beside it.
  const auto check = [this](const Ref<LocalizeText>& label, std::string_view field, const std::string& key) {
    if (label) CheckCaption(label->TextUI ? label->TextUI.Get() : label->Owner().Get<Text>(), field, key);
  };
  const auto checkAll = [&check](const Ref<LocalizeText>& label, std::string_view field,
                                 const List<std::string>& keys) {
    for (const std::string& key : keys) check(label, field, key);
  };
  // The managers with labels of their own return early, so that their texts aren't measured
  // against the caption's strip too.
  if (const auto* story = dynamic_cast<const QM_Common::BaseCutsceneManager*>(&component)) {
    checkAll(story->Dialog, "Texts", story->Texts);
    return checkAll(story->CharName, "CharacterTexts", story->CharacterTexts);
  }
  if (const auto* talk = dynamic_cast<const QM_Common::BaseDialogueManager*>(&component)) {
    for (const auto& dialogue : talk->dialogueList) {
      checkAll(talk->dialogueText, "dialogueList", dialogue.DialogueText);
      checkAll(talk->charNameText, "dialogueList", dialogue.characterNameText);
    }
    return;
  }
  if (const auto* tasks = dynamic_cast<const QM_Common::TaskManager*>(&component)) {
    checkAll(tasks->LevelPhone.taskText, "TaskTexts", tasks->TaskTexts);
    return check(tasks->LevelPhone.taskText, "TaskCompletedText", tasks->TaskCompletedText);
  }
  if (const auto* hints = dynamic_cast<const QM_Common::BaseHintManager*>(&component)) {
    for (const auto& order : hints->dynamicOrderList)
      check(hints->ShowPopUpHintText, "dynamicOrderList", order.ShowHintMessage);
    return;
  }
  if (const auto* bag = dynamic_cast<const QM_Common::InventoryObjectManager*>(&component))
    for (const auto& kind : bag->InventoryObject)
      for (const auto& piece : kind.Collectables)
        check(bag->CollectableItemFrame.collectedItemText, "InventoryObject", piece.LocalizationText);
  // These two are labels themselves, and Check measures their keys in their own place.
  if (!captions || dynamic_cast<const LocalizeText*>(&component) || dynamic_cast<const LocalizedText*>(&component))
    return;
  // All texts of the component are tried, names and files included: what is no key has no caption
  // in the dictionary and passes.
  for (const Member& member : component.GetClass().Members())
    EachText(member.In(&component), *member.type,
             [&](const std::string& text) { check(captions->AlphaText, member.name, text); });
}

// A picture that makes another one vanish takes its place: the thing itself stays in the room.
void Pages::CheckWhatItReplaces(const Object& object) {
  const auto* moments = object.Get<Moments>();
  if (!moments || !object.Get<Picture>()) return;
  for (const SceneCall& call : moments->enabled.calls) {
    const auto* before = dynamic_cast<const Picture*>(call.target.Get());
    // Only calls that set alpha to 0 or less make the other picture vanish; fading it to 0.5
    // leaves it in sight.
    if (!before || call.operation->name != "SetAlpha" || call.arguments.at(0).As<float>() > 0) continue;
    // The name is tested first, as PartFilled has to load the picture. Of 1500 solid points 600
    // must be filled: 600 / 1500 is 0.4, which is just enough.
    if (before->Shown().empty() || PartFilled(before->Owner(), object) >= leastReplaced) continue;
    report.place = Report::PlaceOf(*object.Get<Picture>());
    report.Problem("picture", "leaves a hole where " + before->Owner().Name() + " was: it must be drawn whole");
  }
}

void Pages::CheckWhatItHides(const Object& object) {
  const auto* picture = object.Get<Picture>();
  // The pixels come last, since Shape needs a picture with a file and reads all of it.
  if (!picture || !picture->IsOpaque() || picture->Shown().empty() || !Shape(object).HasHoles()) return;
  report.place = Report::PlaceOf(*picture);
  report.Problem("opaque", picture->Shown() + " has holes: it must be drawn up to its edges");
}

// A panel that code shows may come while somebody reaches for something else. What lies right over a button takes its
// place.
void Pages::CheckWhatItCovers(const Object& object) {
  const auto* picture = object.Get<Picture>();
  if (!picture || !picture->TakesTouches() || Covers(object)) return;
  // Only panels that are off at first and that a field names, but no call of the scene: what a
  // call opens comes at a moment the scene itself lays down.
  if (object.IsSetActive() || !heldByCode.contains(&object) || calledUpon.contains(&object)) return;
  const Box panel = Box::Around(object.Corners());
  for (const Object* button : buttons) {
    const Box place = Box::Around(button->Corners()), common = panel.Common(place);
    // Touching at an edge isn't covering. The same middle means that the panel takes the button's
    // place, so even a small shift between the two makes it count.
    if (common.size.x <= 0 || common.size.y <= 0 || panel.Middle() == place.Middle()) continue;
    // Both must lie under the same closed page, or both under none; otherwise the button needn't
    // be there when the panel comes.
    if (PageOf(*button) != PageOf(object)) continue;
    report.place = Report::PlaceOf(*picture);
    report.Problem("comes over " + button->Name() + ", for which somebody may be reaching");
  }
}

void Pages::CheckWhatTwinkles(const Object& object) {
  const auto* animator = object.Get<Animator>();
  if (!animator) return;
  for (const Clip& clip : animator->Clips())
    for (const Track& track : clip.tracks) {
      if (!clip.loops || !Twinkles(track)) continue;
      // The track may move a child of the animator's object. Climbing from there, one listed
      // parent is enough, since switching it off takes the child along; a child that isn't found
      // is reported like an unlisted one.
      const Object* at = track.child.empty() ? &object : object.FindChild(track.child);
      while (at && !glitter.contains(at)) at = at->Parent();
      if (at) continue;
      report.place = Report::PlaceOf(*animator);
      report.Problem("clips",
                     clip.name + " twinkles, and who wants no glitter can't turn it off: no Partical lists it");
    }
}

// `text` may be null, and a language without this caption is passed over. The languages are
// gathered first, so that a key gives one problem, not one for each.
void Pages::CheckCaption(Text* text, std::string_view field, const std::string& key) {
  std::string languages;
  for (const auto& [language, texts] : LocalizationManager::Dictionary)
    if (const std::string* caption = texts.Find(key); text && caption && !Fits(*text, *caption))
      languages += (languages.empty() ? "" : ", ") + language;
  if (!languages.empty()) report.Problem(field, key + " is too long in " + languages);
}

bool Pages::MayAppear(const Object& object) const {
  // Each step up to the root must be on or be named by something. A label that is off and unnamed
  // stays hidden even when a button opens the page around it.
  for (const Object* at = &object; at; at = at->Parent())
    if (!at->IsSetActive() && !heldByCode.contains(at) && !calledUpon.contains(at)) return false;
  return true;
}

// The object must have a Button: it is used without a test, and both callers have asked before.
bool Pages::Works(const Object& object) const {
  const auto* button = object.Get<Button>();
  if (!button->click.calls.empty() || named.contains(button) || named.contains(&object)) return true;
  const auto& components = object.Components();
  // A component from outside the engine may listen to the button beside it without being named, so
  // it is given the benefit of the doubt. A ButtonSound only makes it heard.
  return std::any_of(components.begin(), components.end(), [](const auto& component) {
    return !component->GetClass().name.starts_with("engine::") && !dynamic_cast<const ButtonSound*>(component.get());
  });
}

// What shows no caption only stops touches for a while. What has a caption, but no button, is hidden by the code that
// knows it.
bool Pages::HasWayOut(const Object& page) const {
  const auto isCaption = [](const Object& object) { return object.Get<Text>() != nullptr; };
  const auto leadsOn = [this](const Object& object) {
    const auto* button = object.Get<Button>();
    return button && button->IsClickable() && Works(object);
  };
  // Shows goes only through children that are on, so a button in a closed part of the page doesn't
  // lead out.
  if (!Shows(page, isCaption) || Shows(page, leadsOn)) return true;
  // Reached with a caption in sight and no working button: the page passes if a field names it or
  // one of its components and no Button is found in it.
  return heldByCode.contains(&page) && !page.GetInChildren<Button>(true);
}
