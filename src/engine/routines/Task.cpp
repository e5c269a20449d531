#include "engine/routines/Task.h"

#include <condition_variable>
#include <deque>
#include <thread>

#include "engine/app/Log.h"

namespace {

// A few threads for work that a frame must not wait for.
class Workers {
public:
    ~Workers() {
        {
            std::scoped_lock lock(mutex);
            closing = true;
        }
        changed.notify_all();
        for (std::thread& thread : threads) thread.join();
    }
    void Add(std::function<void()> job) {
        std::scoped_lock lock(mutex);
        jobs.push_back(std::move(job));
        if (idle == 0 && threads.size() < 4) threads.emplace_back([this] { Work(); });
        changed.notify_all();
    }
    void Finish() {
        std::unique_lock lock(mutex);
        changed.wait(lock, [this] { return jobs.empty() && busy == 0; });
    }

private:
    void Work() {
        std::unique_lock lock(mutex);
        while (true) {
            ++idle;
            changed.wait(lock, [this] { return !jobs.empty() || closing; });
            --idle;
            if (jobs.empty()) return;
            auto job = std::move(jobs.front());
            jobs.pop_front();
            ++busy;
            lock.unlock();
            job();
            job = nullptr;
            lock.lock();
            --busy;
            changed.notify_all();
        }
    }

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<std::function<void()>> jobs;
    std::vector<std::thread> threads;
    int idle = 0, busy = 0;
    bool closing = false;
};

Workers& TheWorkers() {
    static Workers workers;
    return workers;
}

const std::thread::id mainThread = std::this_thread::get_id();
std::mutex postedMutex;
std::vector<std::function<void()>> posted;

}  // namespace

void RunInBackground(std::function<void()> work) {
    TheWorkers().Add(std::move(work));
}
void FinishBackgroundWork() {
    TheWorkers().Finish();
}

void RunInMainThread(std::function<void()> function) {
    if (std::this_thread::get_id() == mainThread) {
        function();
        return;
    }
    std::scoped_lock lock(postedMutex);
    posted.push_back(std::move(function));
}

void RunPostedFunctions() {
    std::vector<std::function<void()>> now;
    {
        std::scoped_lock lock(postedMutex);
        now.swap(posted);
    }
    for (auto& function : now) {
        try {
            function();
        } catch (const std::exception& error) {
            Log::Error("a call from another thread failed: {}", error.what());
        }
    }
}

bool CancelToken::IsCancelled() const {
    for (const State* at = state.get(); at; at = at->parent.get()) {
        if (at->cancelled || std::chrono::steady_clock::now() >= at->deadline) return true;
    }
    return false;
}

CancelSource::CancelSource(CancelToken parent) {
    token.state = std::make_shared<CancelToken::State>();
    token.state->parent = std::move(parent.state);
}

void CancelSource::CancelAfter(double seconds) {
    token.state->deadline =
        std::chrono::steady_clock::now() + std::chrono::duration_cast<std::chrono::nanoseconds>(
                                               std::chrono::duration<double>(std::clamp(seconds, 0.0, 1e9)));
}

Task<> Delay(double seconds, CancelToken token) {
    auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    co_await Until([&] { return token.IsCancelled() || std::chrono::steady_clock::now() >= end; });
    if (token.IsCancelled()) throw std::runtime_error("cancelled");
}
