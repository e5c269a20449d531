#pragma once

#include <string>

// Every error that is logged fails the test that runs. This lets one pass that contains `part`, and fails the test if
// none comes. Call it before what causes the error.
void ExpectError(std::string part);
// The same for as many as come, be it none.
void AllowErrors(std::string part);
