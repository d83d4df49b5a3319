#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// A length of time in whole seconds.
struct TimeSpan {
  int64_t seconds = 0;
  int Days() const { return static_cast<int>(seconds / 86400); }
  int Hours() const { return static_cast<int>(seconds / 3600 % 24); }  // the hours part
  int Minutes() const { return static_cast<int>(seconds / 60 % 60); }  // the minutes part
  int Seconds() const { return static_cast<int>(seconds % 60); }       // the seconds part
  double TotalSeconds() const { return static_cast<double>(seconds); }
  friend auto operator<=>(const TimeSpan&, const TimeSpan&) = default;
};

// A date and time of day without a zone, so that a day always has 86,400 seconds. Its earliest value means "no time".
class DateTime {
 public:
  DateTime() = default;  // no time: 0001-01-01 00:00:00
  // Six zeros are "no time" as well; other numbers that make no date throw std::out_of_range.
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

  static DateTime Now();  // the device clock, which tests can set
  static void SetNow(DateTime now);
  static DateTime FromUnix(int64_t seconds);
  static DateTime Local(int64_t unixSeconds);  // what the device's clock showed then; the same as FromUnix in a test
  int64_t ToUnix() const;

  bool IsNone() const { return seconds == 0; }
  int Year() const, Month() const, Day() const, Hour() const, Minute() const, Second() const;
  int DayOfWeek() const;  // 0 = Sunday
  DateTime AddSeconds(double seconds) const;
  DateTime AddDays(double days) const { return AddSeconds(days * 86400); }
  DateTime AddHours(double hours) const { return AddSeconds(hours * 3600); }
  DateTime Date() const;  // midnight of the same day
  friend TimeSpan operator-(DateTime a, DateTime b) { return {a.seconds - b.seconds}; }
  friend auto operator<=>(const DateTime&, const DateTime&) = default;

  // Patterns: yyyy MM dd HH hh mm ss tt, everything else stands for itself, no blank too many.
  std::string Write(std::string_view pattern) const;
  static bool Read(std::string_view text, std::string_view pattern, DateTime& time);
  // "05/22/2026 13:04:09", the form of a culture that never changes.
  std::string Write() const { return Write("MM/dd/yyyy HH:mm:ss"); }
  static bool Read(std::string_view text, DateTime& time);  // in that form, or in any other that the game writes

 private:
  int64_t seconds = 0;  // since 0001-01-01
};

}  // namespace engine
