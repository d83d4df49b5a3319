#pragma once
#include <sys/wait.h>

#include <cstdio>
#include <filesystem>
#include <string>

struct Told {
  std::string text;
  int exitCode = -1;
};
// What a program of the build says when a shell calls it: RunTool("check-scenes", "--all 2>&1").
inline Told RunTool(const std::string& name, const std::string& arguments) {
  const auto tool = std::filesystem::read_symlink("/proc/self/exe").parent_path() / name;
  FILE* pipe = popen(("'" + tool.string() + "' " + arguments).c_str(), "r");
  Told told;
  for (int letter; (letter = fgetc(pipe)) != EOF;) told.text += static_cast<char>(letter);
  if (const int status = pclose(pipe); WIFEXITED(status)) told.exitCode = WEXITSTATUS(status);
  return told;
}
