/*
 * Reads and writes the preferences at each call and keeps no copy of the number, so objects with
 * the same key share it, though not their callback.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/Preferences.h"

// One number of the device's preferences, with a default.
template <class T>
  requires std::same_as<T, int> || std::same_as<T, float> || std::same_as<T, double>
class StoredValue {
 public:
  std::function<void()> onValueChanged;  // by ChangeValue only
  std::string key;
  T defaultValue;

  StoredValue(std::string key, T defaultValue) : key(std::move(key)), defaultValue(defaultValue) {}

  T GetValue() const {
    if constexpr (std::same_as<T, int>)
      return engine::Preferences::Whole(key, defaultValue);
    else
      return static_cast<T>(engine::Preferences::Number(key, defaultValue));
  }
  void SetValue(T value) {
    if constexpr (std::same_as<T, int>)
      engine::Preferences::Set(key, value);
    else
      engine::Preferences::Set(key, static_cast<double>(value));
  }
  // With nothing stored and a default of 5, a delta of -2 stores 3. The callback runs after that,
  // so GetValue already gives it the new number.
  void ChangeValue(T delta) {
    SetValue(GetValue() + delta);
    if (onValueChanged) onValueChanged();
  }
};
