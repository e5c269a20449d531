#pragma once

#include <memory>

class CloudStore;

// Lets games ask a store over HTTP, on this machine.
class StoreServer {
public:
    static constexpr int answeredAtOnce = 8;  // so many connections to its database should the store have

    // Throws if it can't have the port; 0 takes any free one.
    StoreServer(CloudStore& store, int port);
    ~StoreServer();
    int Port() const { return port; }

    // Answers until another thread says stop.
    void Run();
    void Stop();

private:
    struct Web;
    std::unique_ptr<Web> web;
    int port;
};
