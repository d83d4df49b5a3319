#pragma once
#include <concepts>
#include <string>
#include <string_view>

#include "engine/Vector.h"

// Arithmetic in single precision, and numbers as text, the same whatever the machine's language is.
namespace engine {

int RoundToInt(float value);  // halves to the even number
int FloorToInt(float value);
int CeilToInt(float value);
float Clamp(float value, float low, float high);
int Clamp(int value, int low, int high);
float Clamp01(float value);
float Blend(float a, float b, float part);  // a at part 0, b at part 1; the part is held between
Vector3 Blend(Vector3 a, Vector3 b, float part);
float Towards(float value, float target, float atMost);
Vector3 Towards(Vector3 value, Vector3 target, float atMost);
float AngleBetween(float from, float to);  // in degrees, the shorter way round: -180 to 180
float WrapAngle(float angle);              // the same angle in [0, 360) degrees
bool Nearly(float a, float b);             // within a millionth of the larger one
float MapRange(float value, float fromLow, float fromHigh, float toLow, float toHigh);

std::string ToText(int number);
std::string ToText(std::integral auto number) { return std::to_string(number); }
std::string ToText(float number);  // the shortest form that reads back as the same number: 4.25
std::string ToText(double number);
// "{0:00}:{1:00}": replaces {n} by the n-th value, with zeros up to the given width.
std::string Format(std::string_view pattern, std::initializer_list<std::string> values);
bool ReadWhole(std::string_view text, int& number);  // the whole text must be the number
bool ReadNumber(std::string_view text, float& number);

bool ContainsFolded(std::string_view text, std::string_view part);  // without regard to case
bool StartsFolded(std::string_view text, std::string_view part);
int CompareTexts(std::string_view a, std::string_view b);  // one order for all lists, case counting last
std::string Lower(std::string_view text);
std::string Upper(std::string_view text);
std::string_view Trimmed(std::string_view text);  // a part of the given text

}  // namespace engine
