#include "online/cloud/Cloud.h"

#include <chrono>
#include <thread>

#include "engine/app/App.h"
#include "engine/files/Files.h"
#include "engine/net/Http.h"
#include "engine/objects/PerRun.h"

std::shared_ptr<Cloud> Cloud::OfGame() {
    static PerRun<std::shared_ptr<Cloud>> cloud;
    if (!*cloud) {
        const std::string folder = Files::DataFolder() + "/cloud";
        Files::MakeFolder(folder);
        cloud = std::make_shared<Cloud>(App::Cloud().empty() ? folder + "/store.db" : App::Cloud());
    }
    return *cloud;
}

Cloud::Cloud(std::string givenPlace)
    : place(std::move(givenPlace)), isServer(place.starts_with("http://") || place.starts_with("https://")) {
    if (isServer) Http::Prepare();
}

CloudAnswer Cloud::Ask(const std::string& subject, const std::string& question) {
    return isServer ? AskServer(subject, question) : AskFile(subject, question);
}

CloudAnswer Cloud::AskServer(const std::string& subject, const std::string& question) const {
    using namespace std::chrono;
    const Task<HttpAnswer> task = Http::PostJson(place + "/" + subject, question);
    const auto begin = steady_clock::now();
    while (!task.IsDone()) {
        if (steady_clock::now() - begin > (isHurrying ? 1s : 10s)) return {};
        std::this_thread::sleep_for(2ms);
    }
    const HttpAnswer& answer = task.Result();
    return {answer.status, answer.body};
}

CloudAnswer Cloud::AskFile(const std::string& subject, const std::string& question) {
    {
        std::scoped_lock lock(opening);
        try {
            if (!store) store = std::make_unique<CloudStore>(place);
        } catch (const std::exception& error) {
            return {0, error.what()};
        }
    }
    return store->Answer(subject, question);
}
