#pragma once

class ProgressPoint;

// What all padlocks on the main screen have in common, whoever shows them.
namespace Padlock {

// Whether the place that opens it is written below it. A level far beyond his own only puzzles a newcomer; a tap on the
// padlock tells it all the same.
bool SaysWhen(const ProgressPoint& opens);

}  // namespace Padlock
