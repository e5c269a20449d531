#pragma once

#include <string>

// A new random name that nothing else in the world has: "3f0c1d9e-58a2-4b7e-9c44-0a6d2e8f1b35". Nobody can guess it.
std::string NewGuid();
