#pragma once

// How the program takes its memory.
namespace Memory {

// Pictures take a hundred megabytes in the first frame, and where the system hands them out by 4 KB most of the start
// is spent on that. From here on they come in large pages, and what is freed stays at hand. To be called before all
// else.
void UseLargePages();

}  // namespace Memory
