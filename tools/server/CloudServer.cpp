#include "tools/server/CloudServer.h"

#include <fmt/format.h>
#include <httplib.h>

#include <array>
#include <iostream>
#include <stdexcept>
#include <string>

#include "online/cloud/CloudStore.h"

namespace {

// By which a stranger is known who comes by way of a web server. In the newer kind of addresses the first half is that
// of his line, and he has all that begin with it.
std::string AddressOf(const httplib::Request& request) {
    const std::string told = request.get_header_value("X-Real-IP");
    std::array<unsigned char, 16> bytes;
    if (inet_pton(AF_INET6, told.c_str(), bytes.data()) != 1) return told.substr(0, 40);
    std::string line;
    for (int i = 0; i < 8; ++i) line += fmt::format("{:02x}", bytes[i]);
    return line;
}

}  // namespace

struct CloudServer::Web : httplib::Server {
    int socket = -1;
};

CloudServer::CloudServer(CloudStore& store, int wantedPort) : web(std::make_unique<Web>()), port(wantedPort) {
    web->new_task_queue = [] { return new httplib::ThreadPool(answeredAtOnce); };
    web->set_payload_max_length(CloudStore::mostBytes);
    web->set_keep_alive_max_count(1);  // a game that has its answer mustn't keep others waiting
    web->set_socket_options([this](int made) {
        const int yes = 1;
        setsockopt(made, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
        web->socket = made;
    });
    web->Post("/([a-z]+)", [&store](const httplib::Request& request, httplib::Response& response) {
        const CloudAnswer answer = store.Answer(request.matches[1], request.body, AddressOf(request));
        response.status = answer.status;
        // What is wrong with our database is nobody else's business.
        if (answer.status == 503) std::cerr << answer.body << std::endl;
        response.set_content(answer.status == 503 ? "" : answer.body, answer.Ok() ? "application/json" : "text/plain");
    });
    if (port == 0) {
        port = web->bind_to_any_port("127.0.0.1");
    } else if (!web->bind_to_port("127.0.0.1", port)) {
        throw std::runtime_error(fmt::format("port {} is taken", port));
    }
    listen(web->socket, 4096);  // many may come at the same moment
}

CloudServer::~CloudServer() = default;

void CloudServer::Run() {
    web->listen_after_bind();
}

void CloudServer::Stop() {
    web->stop();
}
