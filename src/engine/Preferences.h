#pragma once
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

// Small values that belong to this device rather than to the player's record: one file, written on every change.
namespace engine::Preferences {

bool Has(std::string_view key);
int Whole(std::string_view key, int otherwise = 0);
double Number(std::string_view key, double otherwise = 0);
std::string Text(std::string_view key, std::string_view otherwise = "");
bool Flag(std::string_view key, bool otherwise = false);
void Set(std::string_view key, int value);
void Set(std::string_view key, double value);
void Set(std::string_view key, std::string_view value);
inline void Set(std::string_view key, const char* value) { Set(key, std::string_view(value)); }
void Set(std::string_view key, bool value);
void Set(std::initializer_list<std::pair<std::string_view, int>> values);  // with one change of the file
void Delete(std::string_view key);

}  // namespace engine::Preferences
