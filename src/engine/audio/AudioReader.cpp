#include "engine/audio/AudioReader.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace AudioReader {
namespace {

class Reader {
public:
    ~Reader() {
        {
            std::scoped_lock lock(mutex);
            ending = true;
        }
        wake.notify_one();
        thread.join();
    }

    std::future<OggFile::Samples> Add(Job job) {
        std::packaged_task<OggFile::Samples()> task(std::move(job));
        auto result = task.get_future();
        {
            std::scoped_lock lock(mutex);
            jobs.push_back(std::move(task));
        }
        wake.notify_one();
        return result;
    }

private:
    void Work() {
        std::unique_lock lock(mutex);
        while (true) {
            wake.wait(lock, [this] { return ending || !jobs.empty(); });
            if (ending) return;
            auto job = std::move(jobs.front());
            jobs.pop_front();
            lock.unlock();
            job();
            lock.lock();
        }
    }

    std::mutex mutex;
    std::condition_variable wake;
    std::deque<std::packaged_task<OggFile::Samples()>> jobs;
    bool ending = false;
    std::thread thread{&Reader::Work, this};
};

}  // namespace

std::future<OggFile::Samples> Run(Job job) {
    static Reader reader;
    return reader.Add(std::move(job));
}

}  // namespace AudioReader
