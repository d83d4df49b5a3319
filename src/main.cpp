/*
 * Passes the command line to the platform layer and returns its result as the exit code.
 */
#include "platform/Start.h"

int main(int argc, char** argv) { return platform::Start(argc, argv); }
