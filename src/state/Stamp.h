#pragma once
#include "engine/DateTime.h"

namespace ZARN_QOX {

// The player's records keep a time as six numbers, under one of two sets of names. Before the first one they are zeros,
// which are read as no time.
template <class Record>
void Stamp(Record& record, engine::DateTime time) {
  if constexpr (requires { record.DateData; }) {
    record.YearData = time.Year(), record.MonthData = time.Month(), record.DateData = time.Day();
    record.HourData = time.Hour(), record.MinuteData = time.Minute(), record.SecondData = time.Second();
  } else {
    record.Year = time.Year(), record.Month = time.Month(), record.Date = time.Day();
    record.Hour = time.Hour(), record.Minute = time.Minute(), record.Second = time.Second();
  }
}

// Throws std::out_of_range when the numbers make no date.
template <class Record>
engine::DateTime Stamped(const Record& record) {
  if constexpr (requires { record.DateData; })
    return {record.YearData, record.MonthData, record.DateData, record.HourData, record.MinuteData, record.SecondData};
  else
    return {record.Year, record.Month, record.Date, record.Hour, record.Minute, record.Second};
}

// The same as of now. A time more than a day ahead comes from a clock that was wrong: it counts as now, and so it is
// kept, or it would still be ahead tomorrow.
template <class Record>
engine::DateTime Stamped(Record& record, engine::DateTime now) {
  if (Stamped(record) - now > engine::TimeSpan{86400}) Stamp(record, now);
  return Stamped(record);
}

}  // namespace ZARN_QOX
