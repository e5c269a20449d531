#pragma once

#include <httplib.h>

#include <atomic>
#include <map>
#include <mutex>
#include <string>
#include <thread>

#include "engine/data/DataNode.h"
#include "online/cloud/CloudStore.h"
#include "online/cloud/store/CloudMakers.h"
#include "tests/engine/files/TempFolder.h"
#include "tools/server/StoreServer.h"

// The makers' server, as tools/cloud runs it, behind a line on which single calls fail.
class MakersServer {
public:
    enum Way {
        Works,
        Refuses,  // the server doesn't hear of it
        Breaks,   // the answer breaks off
        Waits,    // until the way is another one
    };

    MakersServer() {
        line.Get(".*", [this](const auto& asked, auto& answer) { Forward(asked, answer); });
        line.Post(".*", [this](const auto& asked, auto& answer) { Forward(asked, answer); });
        port = line.bind_to_any_port("127.0.0.1");
        threads[0] = std::thread([this] { server.Run(); });
        threads[1] = std::thread([this] { line.listen_after_bind(); });
    }
    ~MakersServer() {
        SetWay("", Works);
        line.stop();
        server.Stop();
        for (std::thread& thread : threads) thread.join();
    }

    // Of a developer, or of a player's game that may only send its save.
    std::map<std::string, std::string> Settings(bool forDeveloper) const {
        const std::string address = "http://127.0.0.1:" + std::to_string(port);
        return {{"makers", address},
                {"developersKey", forDeveloper ? developersKey : ""},
                {"filestoreApi", address},
                {"filestoreContent", address},
                {"filestoreRefreshToken", fileStoreKey},
                {"filestoreTemplate", "checkpoint"}};
    }

    // Of one page; all others work.
    void SetWay(const std::string& newPage, Way newWay) {
        std::scoped_lock lock(choosing);
        page = newPage;
        way = newWay;
    }

    std::atomic<int> refused = 0;  // calls, up to now
    const TempFolder folder;
    CloudStore store{std::string(folder) + "/cloud.db", StoreServer::answeredAtOnce};

private:
    Way WayOf(const std::string& path) {
        std::scoped_lock lock(choosing);
        return path == page ? way : Works;
    }

    void Forward(const httplib::Request& asked, httplib::Response& answer) {
        while (WayOf(asked.path) == Waits) std::this_thread::sleep_for(std::chrono::milliseconds(2));
        answer.status = 500;
        if (WayOf(asked.path) == Refuses) {
            ++refused;
            return;
        }
        httplib::Client client("127.0.0.1", server.Port());
        httplib::Headers headers;
        for (const char* name : {"Authorization", "Dropbox-API-Arg"}) {
            if (asked.has_header(name)) headers.emplace(name, asked.get_header_value(name));
        }
        const httplib::Result told = asked.method == "GET" ? client.Get(asked.target, headers)
                                                           : client.Post(asked.path, headers, asked.body,
                                                                         asked.get_header_value("Content-Type"));
        if (!told) return;
        answer.status = told->status;
        if (WayOf(asked.path) == Works) {
            answer.set_content(told->body, "text/plain");
            return;
        }
        const auto half = [body = told->body](size_t offset, size_t, httplib::DataSink& sink) {
            return offset == 0 && sink.write(body.data(), body.size() / 2);
        };
        answer.set_content_provider(told->body.size(), "text/plain", half);
    }

    const std::string developersKey = DrawKey(store, CloudMakers::Key::Developers),
                      fileStoreKey = DrawKey(store, CloudMakers::Key::FileStore);
    StoreServer server{store, 0};
    httplib::Server line;
    int port = 0;
    std::mutex choosing;
    std::string page;
    Way way = Works;
    std::thread threads[2];
};
