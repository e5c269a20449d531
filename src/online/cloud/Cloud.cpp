#include "online/cloud/Cloud.h"

#include <algorithm>
#include <thread>

#include "engine/app/App.h"
#include "engine/app/Log.h"
#include "engine/data/DataNode.h"
#include "engine/files/Files.h"
#include "engine/net/Http.h"
#include "engine/objects/PerRun.h"

namespace {

using namespace std::chrono;

// Some networks answer everything with a page of their own.
bool IsOfCloud(const std::string& body) {
    try {
        return DataNode::Parse(body).IsObject();
    } catch (const std::exception&) {
        return false;
    }
}

}  // namespace

std::shared_ptr<Cloud> Cloud::OfGame() {
    static PerRun<std::shared_ptr<Cloud>> cloud;
    if (!*cloud) {
        const std::string folder = Files::DataFolder() + "/cloud";
        Files::MakeFolder(folder);
        cloud = std::make_shared<Cloud>(App::Cloud().empty() ? folder + "/store.db" : App::Cloud());
        App::onQuit.Add(*cloud, &Cloud::Hurry);
    }
    return *cloud;
}

Cloud::Cloud(std::string givenPlace)
    : place(std::move(givenPlace)), isServer(place.starts_with("http://") || place.starts_with("https://")) {
    if (isServer) Http::Prepare();
}

void Cloud::Hurry() {
    end = steady_clock::now() + 2s;
}

CloudAnswer Cloud::Ask(const std::string& subject, const std::string& question) {
    if (mood == CloudMood::fails) return {};
    if (mood == CloudMood::twice) Forward(subject, question);
    const CloudAnswer answer = Forward(subject, question);
    return mood == CloudMood::silent ? CloudAnswer() : answer;
}

CloudAnswer Cloud::Forward(const std::string& subject, const std::string& question) {
    return isServer ? AskServer(subject, question) : AskFile(subject, question);
}

CloudAnswer Cloud::AskServer(const std::string& subject, const std::string& question) {
    const Task<HttpAnswer> task = Http::PostJson(place + "/" + subject, question, CloudStore::mostAnswerBytes);
    const Moment latest = steady_clock::now() + 10s;
    while (!task.IsDone()) {
        if (steady_clock::now() > std::min(latest, end.load())) return {};
        std::this_thread::sleep_for(2ms);
    }
    const HttpAnswer& answer = task.Result();
    const bool isOfAnother = answer.status == 200 && !IsOfCloud(answer.body);
    NoteTrouble(isOfAnother ? "somebody else answers there" : answer.error);
    if (isOfAnother) return {};
    return {answer.status, answer.body};
}

// Whoever has named a wrong address finds a word of it in the log, but not at each try.
void Cloud::NoteTrouble(const std::string& trouble) {
    const bool isWrong = !trouble.empty();
    if (isInTrouble.exchange(isWrong) != isWrong)
        Log::Info("The cloud at {}: {}", place, isWrong ? trouble : "reached");
}

CloudAnswer Cloud::AskFile(const std::string& subject, const std::string& question) {
    {
        std::scoped_lock lock(opening);
        try {
            if (!store) store = std::make_unique<CloudStore>(place);
        } catch (const std::exception& error) {
            NoteTrouble(error.what());
            return {0, error.what()};
        }
    }
    return store->Answer(subject, question);
}
