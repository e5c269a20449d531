#include "tools/monkeys/CloudProcess.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <signal.h>
#include <sys/mman.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <stdexcept>

CloudProcess::CloudProcess(const std::string& store)
    : store(store),
      port(20'000 + getpid() % 10'000),  // which no connection takes by itself
      server(static_cast<pid_t*>(
          mmap(nullptr, sizeof(pid_t), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0))) {
    std::filesystem::create_directories(std::filesystem::path(store).parent_path());
    Start();
}

CloudProcess::~CloudProcess() {
    End();
    if (*server) waitpid(*server, nullptr, 0);
}

void CloudProcess::Start() {
    const pid_t started = fork();
    if (started < 0) throw std::runtime_error("no process can be made for the cloud's server");
    if (started > 0) {
        *server = started;
        return;
    }
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    dup2(open("/dev/null", O_WRONLY), STDOUT_FILENO);  // it tells its port
    const std::string place = std::to_string(port);
    execl(BUILD_FOLDER "/cloud", "cloud", store.c_str(), "serve", place.c_str(), nullptr);
    _exit(1);
}

std::string CloudProcess::Address() const {
    return fmt::format("http://127.0.0.1:{}", port);
}

void CloudProcess::End() const {
    if (const pid_t running = *server) kill(running, SIGKILL);
}

bool CloudProcess::Replace(pid_t dead, int end) {
    if (dead != *server) return false;
    if (!WIFSIGNALED(end) || WTERMSIG(end) != SIGKILL) throw std::runtime_error("the cloud's server has ended");
    *server = 0;
    usleep(dead * 7919L % 2'000'000);
    Start();
    return true;
}
