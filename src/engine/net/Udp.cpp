#include "engine/net/Udp.h"

#include <netdb.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <thread>

#include "engine/routines/Waits.h"

namespace {

struct Address {
    sockaddr_storage bytes{};
    socklen_t length = 0;
};

// A look-up can't be called off and may take half a minute, so each has a thread of its own that nobody waits for.
Task<Address> LookUp(const std::string& host, int port) {
    Task<Address> task;
    std::thread([task, host, port] {
        addrinfo wanted{}, *found = nullptr;
        wanted.ai_socktype = SOCK_DGRAM;
        int error = getaddrinfo(host.c_str(), std::to_string(port).c_str(), &wanted, &found);
        if (error) {
            task.Fail(host + ": " + gai_strerror(error));
            return;
        }
        Address address;
        address.length = found->ai_addrlen;
        std::memcpy(&address.bytes, found->ai_addr, found->ai_addrlen);
        freeaddrinfo(found);
        task.Complete(address);
    }).detach();
    return task;
}

// A datagram socket that only hears the one it is connected to.
class Socket {
public:
    explicit Socket(int family) : file(socket(family, SOCK_DGRAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)) {
        if (file < 0) Fail();
    }
    ~Socket() { close(file); }
    Socket(const Socket&) = delete;

    void Connect(const Address& to) {
        if (connect(file, reinterpret_cast<const sockaddr*>(&to.bytes), to.length) != 0) Fail();
    }
    void Send(const std::string& message) {
        if (send(file, message.data(), message.size(), 0) < 0) Fail();
    }
    // Says no while there is nothing.
    bool Receive(std::string& message) {
        char bytes[65536];
        ssize_t size = recv(file, bytes, sizeof bytes, 0);
        if (size < 0 && errno != EAGAIN && errno != EINTR) Fail();
        if (size >= 0) message.assign(bytes, size);
        return size >= 0;
    }

private:
    [[noreturn]] static void Fail() { throw std::runtime_error(std::strerror(errno)); }

    int file;
};

}  // namespace

Task<std::string> Udp::Ask(std::string host, int port, std::string message, double timeout, CancelToken cancel) {
    CancelSource limit(cancel);
    limit.CancelAfter(timeout);
    CancelToken late = limit.Token();
    Task<Address> address = LookUp(host, port);
    co_await Until([&] { return address.IsDone() || late.IsCancelled(); });
    if (!address.IsDone()) throw std::runtime_error(host + ": the look-up took too long");

    Socket socket(address.Result().bytes.ss_family);
    socket.Connect(address.Result());
    socket.Send(message);
    std::string answer;
    bool answered = false;
    while (!(answered = socket.Receive(answer)) && !late.IsCancelled()) co_await NextFrame();
    if (!answered) throw std::runtime_error(host + " doesn't answer");
    co_return answer;
}
