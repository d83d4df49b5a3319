/*
 * Holds a date as seconds since the start of year 1 and works out the calendar fields by division
 * and chrono's calendar. The constructor, FromUnix and AddSeconds refuse what lies outside the
 * years 1 to 9999, and the arithmetic and the four-digit year rely on that. Now() follows the
 * system clock until SetNow() puts one in its place that goes on with Time::Real(). Write and Read
 * cut their patterns with the same NextPart, so they share one notation.
 */
#include "engine/DateTime.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>
#include <optional>
#include <stdexcept>

#include "engine/Numbers.h"
#include "engine/Time.h"

namespace engine {

namespace {

using std::chrono::days;
using std::chrono::sys_days;
using std::chrono::year_month_day;

constexpr int64_t day = 86400;
constexpr sys_days firstDay = sys_days(std::chrono::January / 1 / 1);
// The days before 31 December 9999 in seconds, plus the 86399 that follow its midnight.
constexpr int64_t lastSecond = (sys_days(std::chrono::December / 31 / 9999) - firstDay).count() * day + day - 1;
// A default sys_days is 1 January 1970, 719162 days after the first day, which makes 62135596800
// seconds.
constexpr int64_t unixStart = (sys_days() - firstDay).count() * day;

year_month_day DateOf(int64_t seconds) { return firstDay + days(seconds / day); }

// What a test has set: the clock goes on from there with the frames.
struct SetClock {
  DateTime time;
  double since;
};
std::optional<SetClock> setClock;

constexpr std::string_view parts[] = {"yyyy", "MM", "dd", "HH", "hh", "mm", "ss", "tt"};

// The next part of a pattern: one of those above or a single letter that stands for itself.
std::string_view NextPart(std::string_view& pattern) {
  // "yyyy-MM" comes apart into "yyyy", "-" and "MM". The pattern must not be empty, as at least
  // one letter is removed; both callers test that.
  size_t length = 1;
  for (std::string_view part : parts)
    if (pattern.starts_with(part)) length = part.size();
  const std::string_view next = pattern.substr(0, length);
  pattern.remove_prefix(length);
  return next;
}

}  // namespace

DateTime::DateTime(int year, int month, int dayOfMonth, int hour, int minute, int second) {
  // Six zeros are let through before the checks, which would refuse the year 0; seconds keeps its
  // initial value.
  if (!year && !month && !dayOfMonth && !hour && !minute && !second) return;
  const year_month_day date{std::chrono::year(year), std::chrono::month(month), std::chrono::day(dayOfMonth)};
  const auto isWithin = [](int value, int end) { return value >= 0 && value < end; };
  // The plain numbers are tested too, since what chrono's month holds for a number like 257 is
  // unspecified. Month 0, day 0 and 30 February are left to date.ok().
  if (year < 1 || year > 9999 || !isWithin(month, 13) || !isWithin(dayOfMonth, 32) || !date.ok() ||
      !isWithin(hour, 24) || !isWithin(minute, 60) || !isWithin(second, 60))
    throw std::out_of_range("numbers that make no date");
  seconds = (sys_days(date) - firstDay).count() * day + hour * 3600 + minute * 60 + second;
}

DateTime DateTime::Now() {
  // Rounded down because AddSeconds rounds to the nearest: 2.7 seconds after SetNow only 2 have
  // passed.
  if (setClock) return setClock->time.AddSeconds(std::floor(Time::Real() - setClock->since));
  return Local(time(nullptr));
}
void DateTime::SetNow(DateTime now) { setClock = {now, Time::Real()}; }

DateTime DateTime::FromUnix(int64_t seconds) {
  // Compared before unixStart is added, so a huge number cannot overflow the sum.
  if (seconds < -unixStart || seconds > lastSecond - unixStart) throw std::out_of_range("no date that has a number");
  DateTime time;
  time.seconds = seconds + unixStart;
  return time;
}
DateTime DateTime::Local(int64_t unixSeconds) {
  const time_t then = unixSeconds;
  tm local{};
  // With a set clock no time zone is applied, so results don't depend on the machine. The same
  // happens when the system can't convert the time.
  if (setClock || !localtime_r(&then, &local)) return FromUnix(unixSeconds);
  // tm counts years from 1900 and months from 0: 124 and 0 mean January 2024. A leap second comes
  // as 60, which the constructor would refuse, hence the limit of 59.
  return DateTime(local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min,
                  std::min(local.tm_sec, 59));
}
int64_t DateTime::ToUnix() const { return seconds - unixStart; }

int DateTime::Year() const { return static_cast<int>(DateOf(seconds).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(DateOf(seconds).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(DateOf(seconds).day())); }
int DateTime::Hour() const { return static_cast<int>(seconds / 3600 % 24); }
int DateTime::Minute() const { return static_cast<int>(seconds / 60 % 60); }
int DateTime::Second() const { return static_cast<int>(seconds % 60); }
// Sunday is 0: day 0 gives 1, day 6 gives 7 % 7 = 0.
int DateTime::DayOfWeek() const { return static_cast<int>((seconds / day + 1) % 7); }  // the first day was a Monday

DateTime DateTime::AddSeconds(double more) const {
  const double sum = static_cast<double>(seconds) + std::round(more);
  // Tested before the cast, which is undefined for numbers that don't fit. Written as a negation
  // so that NaN is refused too.
  if (!(sum >= 0 && sum <= static_cast<double>(lastSecond))) throw std::out_of_range("beyond the years 1 to 9999");
  DateTime time;
  time.seconds = static_cast<int64_t>(sum);
  return time;
}

DateTime DateTime::Date() const {
  DateTime time;
  time.seconds = seconds - seconds % day;
  return time;
}

std::string DateTime::Write(std::string_view pattern) const {
  // Hours 0 and 12 are both written as 12, and 15 as 3.
  const int hourOfHalf = Hour() % 12 == 0 ? 12 : Hour() % 12;
  std::string out;
  // Fills up with zeros, 7 at width 2 becoming "07". The number must not have more digits than the
  // width, or the unsigned difference would wrap.
  const auto put = [&](int number, size_t width) {
    const std::string digits = ToText(number);
    out.append(width - digits.size(), '0') += digits;
  };
  while (!pattern.empty()) {
    const std::string_view part = NextPart(pattern);
    if (part == "yyyy")
      put(Year(), 4);
    else if (part == "MM")
      put(Month(), 2);
    else if (part == "dd")
      put(Day(), 2);
    else if (part == "HH")
      put(Hour(), 2);
    else if (part == "hh")
      put(hourOfHalf, 2);
    else if (part == "mm")
      put(Minute(), 2);
    else if (part == "ss")
      put(Second(), 2);
    else if (part == "tt")
      out += Hour() < 12 ? "AM" : "PM";
    else
      out += part;
  }
  return out;
}

bool DateTime::Read(std::string_view text, std::string_view pattern, DateTime& time) {
  // Parts that the pattern lacks keep these values, so "yyyy-MM-dd" reads as midnight.
  int year = 1, month = 1, dayOfMonth = 1, hour = 0, minute = 0, second = 0;
  std::optional<bool> afternoon;
  while (!pattern.empty()) {
    const std::string_view part = NextPart(pattern);
    // May be shorter than the part when the text runs out; the comparisons below then fail.
    const std::string_view given = text.substr(0, part.size());
    text.remove_prefix(given.size());
    if (part == "tt") {
      if (given != "AM" && given != "PM") return false;
      afternoon = given == "PM";
      continue;
    }
    if (part.size() == 1) {
      if (given != part) return false;
      continue;
    }
    int& number = part == "yyyy" ? year
                  : part == "MM" ? month
                  : part == "dd" ? dayOfMonth
                  : part == "mm" ? minute
                  : part == "ss" ? second
                                 : hour;
    // Requires the full width and digits only, so signs, blanks and "7" for "07" are refused.
    if (given.size() != part.size() || given.find_first_not_of("0123456789") != given.npos) return false;
    ReadWhole(given, number);
    if (part == "hh" && (hour < 1 || hour > 12)) return false;
  }
  if (!text.empty()) return false;
  // Done after the loop, since "tt" may stand before the hour. 12 AM becomes 0, 12 PM stays 12 and
  // 3 PM becomes 15.
  if (afternoon) hour = hour % 12 + (*afternoon ? 12 : 0);
  // The constructor finds dates that don't exist, such as 30 February. It throws before the
  // assignment, so time keeps its old value.
  try {
    time = DateTime(year, month, dayOfMonth, hour, minute, second);
    return true;
  } catch (const std::out_of_range&) {
    return false;
  }
}

// The separators tell the patterns apart: with slashes the month comes first, with dashes the day
// or a four-digit year.
bool DateTime::Read(std::string_view text, DateTime& time) {
  for (std::string_view pattern :
       {"MM/dd/yyyy HH:mm:ss", "dd-MM-yyyy HH:mm:ss", "yyyy-MM-ddTHH:mm:ss", "yyyy-MM-dd HH:mm:ss", "yyyy-MM-dd"})
    if (Read(text, pattern, time)) return true;
  return false;
}

}  // namespace engine
