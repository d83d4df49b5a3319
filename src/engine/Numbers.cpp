/*
 * Does float arithmetic with defined results at the edges, and turns numbers into text and back
 * without the locale. The three roundings share ToInt, the float formats share Shortest, and both
 * readers share Read, through which Format also gets the index of a placeholder. The comparisons
 * without case first bring both texts to small letters through Recased.
 */
#include "engine/Numbers.h"

#include <unicode/uchar.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <charconv>
#include <climits>
#include <cmath>
#include <limits>

namespace engine {

namespace {

// Casting a float outside the range of int is undefined, so such values are held at the ends and
// NaN gives 0.
int ToInt(float value) {
  if (std::isnan(value)) return 0;
  // 2^31 is the first float above INT_MAX, which a float cannot hold exactly; hence >= here and <
  // below.
  if (value >= 2147483648.0f) return INT_MAX;
  if (value < -2147483648.0f) return INT_MIN;
  return static_cast<int>(value);
}

}  // namespace

int RoundToInt(float value) { return ToInt(std::nearbyint(value)); }
int FloorToInt(float value) { return ToInt(std::floor(value)); }
int CeilToInt(float value) { return ToInt(std::ceil(value)); }
float Clamp(float value, float low, float high) { return value < low ? low : value > high ? high : value; }
int Clamp(int value, int low, int high) { return value < low ? low : value > high ? high : value; }
float Clamp01(float value) { return Clamp(value, 0.0f, 1.0f); }

float Blend(float a, float b, float part) {
  part = Clamp01(part);
  // a + (b - a) can miss b by rounding, so the end is returned as it is.
  return part == 1 ? b : a + (b - a) * part;
}
Vector3 Blend(Vector3 a, Vector3 b, float part) {
  return {Blend(a.x, b.x, part), Blend(a.y, b.y, part), Blend(a.z, b.z, part)};
}

float Towards(float value, float target, float atMost) {
  // Within reach the target itself is returned, so repeated calls arrive without swinging past it:
  // from 9 towards 10 by at most 3 gives 10.
  return std::abs(target - value) <= atMost ? target : value + std::copysign(atMost, target - value);
}
Vector3 Towards(Vector3 value, Vector3 target, float atMost) {
  const Vector3 way = target - value;
  const float length = way.Length();
  return length <= atMost || length == 0 ? target : value + way * (atMost / length);
}

// From 350 to 10 the difference of -340 becomes 20.
float AngleBetween(float from, float to) { return std::remainder(to - from, 360.0f); }
float WrapAngle(float angle) {
  angle = std::fmod(angle, 360.0f);
  if (angle < 0) angle += 360;
  // A tiny negative angle plus 360 rounds to 360 itself, which is outside the range.
  return angle >= 360 ? 0 : angle + 0.0f;  // -0 becomes 0
}

bool Nearly(float a, float b) {
  const float larger = std::max(std::abs(a), std::abs(b));
  // The second bound lets 0 equal 0, where the first one would be 0 and nothing is less than that.
  return std::abs(a - b) < std::max(1e-6f * larger, 8 * std::numeric_limits<float>::denorm_min());
}

float MapRange(float value, float fromLow, float fromHigh, float toLow, float toHigh) {
  // An empty range gives toLow instead of a division by zero. Values outside continue in
  // proportion: 15 in 0 to 10 becomes 150 in 0 to 100.
  return fromHigh == fromLow ? toLow : toLow + (toHigh - toLow) * ((value - fromLow) / (fromHigh - fromLow));
}

namespace {

template <class T>
std::string Shortest(T number) {
  if (number == 0) return "0";  // never -0
  char text[64];
  const T size = std::abs(number);
  // Plain digits from 0.00001 to below 10^15; outside, an exponent keeps the text short.
  const auto form = size >= T(1e-5) && size < T(1e15) ? std::chars_format::fixed : std::chars_format::general;
  return {text, std::to_chars(text, text + sizeof text, number, form).ptr};
}

template <class T>
bool Read(std::string_view text, T& number) {
  // from_chars takes no plus sign. "+-5" keeps its plus here and is refused.
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  T value;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (error != std::errc() || end != text.data() + text.size()) return false;
  // from_chars also reads "inf" and "nan", which are no numbers for the callers.
  if constexpr (std::is_floating_point_v<T>)
    if (!std::isfinite(value)) return false;
  number = value;
  return true;
}

}  // namespace

std::string ToText(int number) { return std::to_string(number); }
std::string ToText(float number) { return Shortest(number); }
std::string ToText(double number) { return Shortest(number); }
bool ReadWhole(std::string_view text, int& number) { return Read(text, number); }
bool ReadNumber(std::string_view text, float& number) { return Read(text, number); }

// "{0:00}:{1:00}" with the values 7 and 5 gives 07:05. A placeholder without a matching value, or
// with anything but zeros after the colon, stays in the text as written.
std::string Format(std::string_view pattern, std::initializer_list<std::string> values) {
  std::string out;
  while (!pattern.empty()) {
    const size_t open = pattern.find('{'), close = pattern.find('}', open);
    out += pattern.substr(0, open);
    if (close == pattern.npos) {
      if (open != pattern.npos) out += pattern.substr(open);
      break;
    }
    const std::string_view inside = pattern.substr(open + 1, close - open - 1);
    const size_t colon = inside.find(':');
    const std::string_view zeros = colon == inside.npos ? std::string_view() : inside.substr(colon + 1);
    int index = -1;
    if (ReadWhole(inside.substr(0, colon), index) && index >= 0 && index < static_cast<int>(values.size()) &&
        zeros.find_first_not_of('0') == zeros.npos) {
      std::string_view value = values.begin()[index];
      // The sign goes before the zeros and does not count towards the width: -5 under 00 becomes
      // -05.
      if (!zeros.empty() && value.starts_with('-')) {
        out += '-';
        value.remove_prefix(1);
      }
      if (value.size() < zeros.size()) out.append(zeros.size() - value.size(), '0');
      out += value;
    } else {
      out += pattern.substr(open, close - open + 1);
    }
    pattern.remove_prefix(close + 1);
  }
  return out;
}

namespace {

// What is no letter stays.
std::string Recased(std::string_view text, UChar32 (*change)(UChar32)) {
  std::string out;
  const int32_t size = static_cast<int32_t>(text.size());
  for (int32_t from = 0, to = 0; from < size; from = to) {
    UChar32 letter;
    U8_NEXT(text.data(), to, size, letter);
    char changed[U8_MAX_LENGTH];
    int32_t length = 0;
    // A broken sequence gives a negative letter, and its bytes are copied unchanged.
    if (letter >= 0) U8_APPEND_UNSAFE(changed, length, change(letter));
    out += letter < 0 ? text.substr(from, to - from) : std::string_view(changed, length);
  }
  return out;
}

}  // namespace

std::string Lower(std::string_view text) { return Recased(text, u_tolower); }
std::string Upper(std::string_view text) { return Recased(text, u_toupper); }

bool ContainsFolded(std::string_view text, std::string_view part) { return Lower(text).find(Lower(part)) != text.npos; }
bool StartsFolded(std::string_view text, std::string_view part) { return Lower(text).starts_with(Lower(part)); }

int CompareTexts(std::string_view a, std::string_view b) {
  const int order = Lower(a).compare(Lower(b));
  return order != 0 ? order : b.compare(a);  // small letters come first
}

std::string_view Trimmed(std::string_view text) {
  constexpr std::string_view blanks = " \t\r\n\v\f";
  const size_t begin = text.find_first_not_of(blanks);
  return begin == text.npos ? std::string_view() : text.substr(begin, text.find_last_not_of(blanks) + 1 - begin);
}

}  // namespace engine
