#pragma once

#include <sys/types.h>

#include <string>

// The cloud's server, as a process of its own. Whenever it is killed, another one takes its place a moment later. It
// ends with this process.
class CloudProcess {
public:
    // Without the game's threads: a process that plays is too late to begin one.
    explicit CloudProcess(const std::string& store);
    ~CloudProcess();
    CloudProcess(const CloudProcess&) = delete;

    std::string Address() const;
    // Without a warning. Any process that was begun since may call it.
    void End() const;
    // Whether it was the server that has died; then there is a new one. Throws if nobody has killed it.
    bool Replace(pid_t dead, int end);

private:
    void Start();

    std::string store;
    int port;
    pid_t* server;  // which all processes see
};
