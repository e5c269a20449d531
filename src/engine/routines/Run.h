#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <vector>

#include "engine/objects/Ref.h"
#include "engine/routines/RoutineHandle.h"

class Component;

// What a routine waits for before it goes on.
struct Wait {
    enum class For { Frame, EndOfFrame, Seconds, RealSeconds, Condition, Result };
    For kind = For::Frame;
    double until = 0;             // of game or real time
    std::function<bool()> ready;  // for conditions, asked every frame, and results of other work
};

// One level of a running routine: a coroutine that awaits another stays below it until that is done.
struct RoutineFrame {
    std::coroutine_handle<> code;
    Ref<Component> owner;  // whose method it is; it can't go on without it
    bool hasOwner = false;
    bool done = false;
    std::exception_ptr error;
};

// A started routine. All of them stand in one list, in the order they were started, and each is asked once a frame
// whether its wait is over.
struct RoutineRun {
    std::vector<RoutineFrame*> frames;
    Wait wait;
    Ref<Component> host;
    double credit = 0;  // how much too late the last wait for seconds ended; the next one is that much shorter
    std::function<void()> release;  // destroys the coroutine
    bool resuming = false, stopped = false, ended = false, failed = false;

    // Runs it up to its next wait.
    static void Resume(const std::shared_ptr<RoutineRun>& run);
    static void Stop(const std::shared_ptr<RoutineRun>& run);
    // The one that is resumed right now.
    static RoutineRun& Current();
};

// The list of all started routines.
namespace Routines {

// Starts one on a component, or on nothing but the app itself. On a hidden object it ends at once, with an error.
RoutineHandle Start(RoutineFrame& frame, std::function<void()> release, Component* host);
// Resumes those whose wait is over.
void Update();
void EndOfFrame();
void StopHostedBy(const Component& component);
// Also those that are its methods but run elsewhere.
void StopAllOf(const Component& component);
void Clear();

}  // namespace Routines
