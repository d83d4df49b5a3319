#pragma once
// Classes of the engine by name, for headers that only refer to them.
namespace engine {
class Animator;
class Button;
class Camera;
class Canvas;
class Collider;
class Column;
class DropDown;
class Group;
class Line;
class LongList;
class Object;
class Picture;
class Report;
class Row;
class ScrollView;
class Slider;
class SoundSource;
class Sparkle;
class Sprite;
class Text;
class TextField;
class Toggle;
struct PointerEvent;
}  // namespace engine
