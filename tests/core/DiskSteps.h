#pragma once

#include <functional>

// Lets a test hold up what the game writes, step by step.
namespace DiskSteps {

// Asked before each step that changes what is on disk: whether it still takes place. Empty between tests.
extern std::function<bool()> allows;

}  // namespace DiskSteps
