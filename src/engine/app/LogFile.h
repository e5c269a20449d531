#pragma once

#include <string>

namespace Log {

// From now on the log goes into a file, which begins anew when it is long; the one before stays beside it, as "….old".
// With it goes whatever the device's libraries write to the terminal. Without such a file, all is said there.
void KeepIn(const std::string& file);

}  // namespace Log
