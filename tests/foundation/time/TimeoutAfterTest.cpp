#include <thread>

#include "engine/objects/World.h"
#include "engine/routines/Task.h"
#include "foundation/time/TimeoutAfter.h"

namespace {

TEST(TimeoutAfter, GivesUpOnlyOnSlowTasks) {
    Task<int> fast, slow;
    Task<int> inTime = TimeoutAfter(fast, 0.02), late = TimeoutAfter(slow, 0.02);
    fast.Complete(5);
    for (int i = 0; i < 1000 && !late.IsDone(); ++i) {
        World::Update(0.01);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_EQ(inTime.Result(), 5);
    try {
        late.Result();
        ADD_FAILURE();
    } catch (const std::exception& error) {
        EXPECT_STREQ(error.what(), "Task timed out after 0.02 seconds");
    }
    World::Clear();
}

}  // namespace
