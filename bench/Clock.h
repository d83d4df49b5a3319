#pragma once
#include <ctime>

// What this thread has worked, whatever else the machine does meanwhile.
inline double MillisecondsOfThisThread() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}
