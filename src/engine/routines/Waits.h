#pragma once

#include <coroutine>
#include <functional>

#include "engine/routines/Run.h"

// What `co_await` in a routine or task can wait for.
class Pause {
public:
    explicit Pause(Wait wait) : wait(std::move(wait)) {}

    bool await_ready() const { return false; }
    // Says no if there is nothing to wait for after all.
    bool await_suspend(std::coroutine_handle<>);
    void await_resume() const {}

private:
    Wait wait;
};

inline Pause NextFrame() {
    return Pause({Wait::For::Frame, 0, {}});
}
// Until everything else of this frame has happened, and only the drawing is left.
inline Pause EndOfFrame() {
    return Pause({Wait::For::EndOfFrame, 0, {}});
}
// Seconds of game time; 0 waits a frame. Waiting again and again keeps exact time: what one wait took too long, the
// next one makes up for.
inline Pause Seconds(double seconds) {
    return Pause({Wait::For::Seconds, seconds, {}});
}
inline Pause RealSeconds(double seconds) {
    return Pause({Wait::For::RealSeconds, seconds, {}});
}
// Asks every frame, beginning with the next one.
inline Pause Until(std::function<bool()> condition) {
    return Pause({Wait::For::Condition, 0, std::move(condition)});
}

// Waiting for a started routine: true if it ended by itself.
class RoutineEnd {
public:
    explicit RoutineEnd(RoutineHandle handle) : handle(std::move(handle)) {}
    bool await_ready() const { return !handle.IsRunning(); }
    bool await_suspend(std::coroutine_handle<> code);
    bool await_resume() const { return handle.Finished(); }

private:
    RoutineHandle handle;
};
inline RoutineEnd operator co_await(RoutineHandle handle) {
    return RoutineEnd(std::move(handle));
}
