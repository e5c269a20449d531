#pragma once

#include <memory>

struct RoutineRun;

// A routine that was started. Waiting for it gives true once it has ended by itself, and false once it was stopped.
class RoutineHandle {
public:
    RoutineHandle() = default;
    explicit RoutineHandle(std::shared_ptr<RoutineRun> run) : run(std::move(run)) {}

    bool IsRunning() const;
    // Ends it and whatever it waits for; from inside, at its next wait.
    void Stop();
    // Whether it ended by itself, without an error.
    bool Finished() const;

private:
    std::shared_ptr<RoutineRun> run;
};
