#include "tests/core/save/DiskSteps.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <cerrno>
#include <cstdint>
#include <cstdio>
#include <memory>
#include <mutex>

#include "engine/files/Files.h"

std::function<bool()> DiskSteps::allows;
std::atomic<std::size_t> DiskSteps::room = SIZE_MAX;

void DiskSteps::CopyBeforeEach(const std::string& folder, std::function<std::string()> nextCopy) {
    // Copying takes steps of its own, and saves may be written by another thread.
    struct Copying {
        std::recursive_mutex disk;
        bool isOn = false;
    };
    allows = [folder, nextCopy = std::move(nextCopy), copying = std::make_shared<Copying>()] {
        std::scoped_lock lock(copying->disk);
        if (copying->isOn) return true;
        copying->isOn = true;
        Files::Copy(folder, nextCopy());
        copying->isOn = false;
        return true;
    };
}

namespace {

bool Step() {
    if (!DiskSteps::allows || DiskSteps::allows()) return true;
    errno = EIO;
    return false;
}

// What isn't meant for a file always gets through.
bool Fits(int file, size_t size) {
    struct stat info;
    if (size <= DiskSteps::room || fstat(file, &info) != 0 || !S_ISREG(info.st_mode)) return true;
    errno = ENOSPC;
    return false;
}

}  // namespace

// These take the place of the system's own, for the whole test program.
extern "C" {
ssize_t write(int file, const void* content, size_t size) {
    if (!Step() || !Fits(file, size)) return -1;
    static bool whole = true;
    whole = !whole || !DiskSteps::allows || size < 2;
    if (!whole) size /= 2;  // the rest comes in the next step
    return syscall(SYS_write, file, content, size);
}
ssize_t pwrite64(int file, const void* content, size_t size, off64_t place) {
    return Fits(file, size) ? syscall(SYS_pwrite64, file, content, size, place) : -1;
}
ssize_t sendfile(int to, int from, off_t* place, size_t size) noexcept {
    return Fits(to, size) ? syscall(SYS_sendfile, to, from, place, size) : -1;
}
int fsync(int) {
    // Only a power cut would show the difference, and tests needn't wait for it.
    return Step() ? 0 : -1;
}
int rename(const char* from, const char* to) noexcept {
    return Step() ? static_cast<int>(syscall(SYS_renameat2, AT_FDCWD, from, AT_FDCWD, to, 0)) : -1;
}
int unlink(const char* path) noexcept {
    return Step() ? static_cast<int>(syscall(SYS_unlinkat, AT_FDCWD, path, 0)) : -1;
}
int unlinkat(int folder, const char* path, int flags) noexcept {
    return Step() ? static_cast<int>(syscall(SYS_unlinkat, folder, path, flags)) : -1;
}
int remove(const char* path) noexcept {
    int result = unlink(path);
    return result != 0 && errno == EISDIR ? rmdir(path) : result;
}
}
