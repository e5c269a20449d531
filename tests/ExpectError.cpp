#include "tests/ExpectError.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <mutex>
#include <utility>

#include "engine/app/Log.h"

namespace {

std::mutex mutex;
std::vector<std::string> expected, allowed;

auto FindPart(std::vector<std::string>& parts, const std::string& error) {
    return std::ranges::find_if(parts, [&](const std::string& part) { return error.find(part) != error.npos; });
}

void Judge(const std::string& error) {
    std::scoped_lock lock(mutex);
    if (FindPart(allowed, error) != allowed.end()) return;
    auto match = FindPart(expected, error);
    if (match == expected.end()) {
        ADD_FAILURE() << "The log has an error: " << error;
    } else {
        expected.erase(match);
    }
}

class ErrorWatch : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        Log::Listen([](Log::Level level, const std::string& text) {
            if (level == Log::Level::Error) Judge(text);
        });
    }
    void OnTestEnd(const testing::TestInfo&) override {
        Log::Listen(nullptr);
        allowed.clear();
        for (const std::string& part : std::exchange(expected, {})) ADD_FAILURE() << "No such error came: " << part;
    }
};

[[maybe_unused]] const bool watching = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new ErrorWatch);
    return true;
}();

}  // namespace

void ExpectError(std::string part) {
    std::scoped_lock lock(mutex);
    expected.push_back(std::move(part));
}

void AllowErrors(std::string part) {
    std::scoped_lock lock(mutex);
    allowed.push_back(std::move(part));
}
