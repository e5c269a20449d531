#pragma once

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <thread>
#include <vector>

#include "engine/objects/World.h"

// A server on this machine that answers as badly as a test likes. For each connection, or each message if it is a
// datagram server, `serve` gets what was asked and a way to send; when it returns, the connection closes.
class LocalServer {
public:
    using Send = std::function<void(const std::string&)>;
    using Serve = std::function<void(const std::string& asked, const Send& send)>;

    LocalServer(int kind, Serve serve) : kind(kind), serve(std::move(serve)), file(socket(AF_INET, kind, 0)) {
        sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
        socklen_t length = sizeof address;
        bind(file, reinterpret_cast<sockaddr*>(&address), length);
        getsockname(file, reinterpret_cast<sockaddr*>(&address), &length);
        port = ntohs(address.sin_port);
        if (kind == SOCK_STREAM) listen(file, 16);
        thread = std::thread(&LocalServer::Work, this);
    }
    ~LocalServer() {
        ending = true;
        thread.join();
        for (std::thread& each : served) each.join();
        close(file);
    }

    int Port() const { return port; }
    std::string Url(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(port) + "/" + path; }

private:
    void Work() {
        while (!ending) {
            pollfd waiting{file, POLLIN, 0};
            if (poll(&waiting, 1, 20) <= 0) continue;
            char bytes[65536];
            if (kind == SOCK_DGRAM) {
                sockaddr_in from{};
                socklen_t length = sizeof from;
                ssize_t size = recvfrom(file, bytes, sizeof bytes, 0, reinterpret_cast<sockaddr*>(&from), &length);
                served.emplace_back([this, from, asked = std::string(bytes, size)] {
                    serve(asked, [&](const std::string& answer) {
                        sendto(file, answer.data(), answer.size(), 0, reinterpret_cast<const sockaddr*>(&from),
                               sizeof from);
                    });
                });
            } else {
                served.emplace_back([this, client = accept(file, nullptr, nullptr)] {
                    char bytes[65536];
                    ssize_t size = recv(client, bytes, sizeof bytes, 0);
                    serve(std::string(bytes, std::max<ssize_t>(size, 0)),
                          [&](const std::string& answer) { send(client, answer.data(), answer.size(), MSG_NOSIGNAL); });
                    close(client);
                });
            }
        }
    }

    int kind;
    Serve serve;
    int file, port = 0;
    std::atomic<bool> ending = false;
    std::vector<std::thread> served;
    std::thread thread;
};

// Lets frames pass until the condition holds; gives up where even a slow and busy machine would have got there.
template <class Condition>
void RunUntil(Condition condition) {
    using namespace std::chrono_literals;
    for (auto end = std::chrono::steady_clock::now() + 1min; !condition() && std::chrono::steady_clock::now() < end;) {
        World::Update(0.005);
        std::this_thread::sleep_for(2ms);
    }
}
