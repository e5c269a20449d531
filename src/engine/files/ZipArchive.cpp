#include "engine/files/ZipArchive.h"

#include <sys/stat.h>
#include <zip.h>

#include <filesystem>

#include "engine/app/Log.h"
#include "engine/files/Files.h"

namespace fs = std::filesystem;

namespace ZipArchive {
namespace {

constexpr int mostEntries = 100'000;

struct Discard {
    void operator()(zip_t* archive) const { zip_discard(archive); }
    void operator()(zip_file_t* file) const { zip_fclose(file); }
    void operator()(zip_source_t* source) const { zip_source_free(source); }
};
using Archive = std::unique_ptr<zip_t, Discard>;
using Entry = std::unique_ptr<zip_file_t, Discard>;
using Source = std::unique_ptr<zip_source_t, Discard>;

Archive Open(const std::string& path, int flags) {
    int code = 0;
    Archive archive(zip_open(path.c_str(), flags, &code));
    if (!archive) {
        zip_error_t error;
        zip_error_init_with_code(&error, code);
        Log::Error("Can't open the archive {}: {}", path, zip_error_strerror(&error));
        zip_error_fini(&error);
    }
    return archive;
}

bool IsLink(zip_t* archive, zip_uint64_t index) {
    zip_uint8_t system = 0;
    zip_uint32_t attributes = 0;
    zip_file_get_external_attributes(archive, index, 0, &system, &attributes);
    mode_t kind = (attributes >> 16) & S_IFMT;
    return system == ZIP_OPSYS_UNIX && kind != 0 && kind != S_IFREG && kind != S_IFDIR;
}

bool LeadsOut(const std::string& name) {
    // Windows' separator and drives count too: archives travel.
    if (name.empty() || name[0] == '/' || name.find('\\') != std::string::npos || name.find(':') == 1) return true;
    for (const fs::path& part : fs::path(name))
        if (part == "..") return true;
    return false;
}

// Why the archive is refused, or nothing.
std::string Fault(zip_t* archive, uint64_t mostBytes) {
    zip_int64_t count = zip_get_num_entries(archive, 0);
    if (count > mostEntries) return "it has too many entries";
    uint64_t bytes = 0;
    for (zip_int64_t i = 0; i < count; ++i) {
        zip_stat_t info;
        if (zip_stat_index(archive, i, 0, &info) != 0 || !(info.valid & ZIP_STAT_SIZE)) return "an entry can't be read";
        if (LeadsOut(info.name)) return fmt::format("\"{}\" leads out of the folder", info.name);
        if (IsLink(archive, i)) return fmt::format("\"{}\" is a link", info.name);
        if (info.size > mostBytes - bytes) return "it is too large";
        bytes += info.size;
    }
    return "";
}

// The size an entry claims was checked; one that goes on beyond it is a trap.
bool ReadEntry(zip_t* archive, zip_uint64_t index, std::string& content) {
    zip_stat_t info;
    Entry entry(zip_fopen_index(archive, index, 0));
    if (!entry || zip_stat_index(archive, index, 0, &info) != 0) return false;
    content.clear();
    char part[65536];
    zip_int64_t count;
    while ((count = zip_fread(entry.get(), part, sizeof part)) > 0) {
        content.append(part, count);
        if (content.size() > info.size) return false;
    }
    return count == 0 && content.size() == info.size;
}

}  // namespace

bool Create(const std::string& path, const std::string& folder) {
    if (!Files::IsFolder(folder)) {
        Log::Error("Can't pack {}: it is no folder", folder);
        return false;
    }
    Archive archive = Open(path, ZIP_CREATE | ZIP_TRUNCATE);
    if (!archive) return false;
    std::error_code error;
    bool added = true;
    for (fs::recursive_directory_iterator it(folder, error), end; added && !error && it != end; it.increment(error)) {
        std::string name = fs::path(it->path()).lexically_relative(folder);
        if (it->is_symlink(error)) continue;
        if (it->is_directory(error)) {
            added = zip_dir_add(archive.get(), name.c_str(), ZIP_FL_ENC_UTF_8) >= 0;
        } else if (it->is_regular_file(error)) {
            zip_source_t* source = zip_source_file(archive.get(), it->path().c_str(), 0, -1);
            added = source && zip_file_add(archive.get(), name.c_str(), source, ZIP_FL_ENC_UTF_8) >= 0;
            if (!added) zip_source_free(source);
        }
    }
    if (added && !error && zip_close(archive.get()) == 0) {
        archive.release();
        return true;
    }
    Log::Error("Can't pack {} into {}: {}", folder, path, error ? error.message() : zip_strerror(archive.get()));
    return false;
}

std::string Pack(const std::map<std::string, std::string>& files) {
    const Source memory(zip_source_buffer_create(nullptr, 0, 0, nullptr));
    if (!memory) return "";
    zip_source_keep(memory.get());  // the archive lets go of it when it is closed
    Archive archive(zip_open_from_source(memory.get(), ZIP_TRUNCATE, nullptr));
    if (!archive) return "";
    for (const auto& [name, content] : files) {
        zip_source_t* source = zip_source_buffer(archive.get(), content.data(), content.size(), 0);
        if (source && zip_file_add(archive.get(), name.c_str(), source, ZIP_FL_ENC_UTF_8) >= 0) continue;
        zip_source_free(source);
        return "";
    }
    if (zip_close(archive.get()) != 0) return "";
    archive.release();
    zip_stat_t info;
    if (zip_source_stat(memory.get(), &info) != 0 || zip_source_open(memory.get()) != 0) return "";
    std::string bytes(info.size, '\0');
    const zip_int64_t count = zip_source_read(memory.get(), bytes.data(), bytes.size());
    zip_source_close(memory.get());
    return count == static_cast<zip_int64_t>(bytes.size()) ? bytes : "";
}

bool Extract(const std::string& path, const std::string& folder, uint64_t mostBytes) {
    Archive archive = Open(path, ZIP_RDONLY);
    if (!archive) return false;
    if (std::string fault = Fault(archive.get(), mostBytes); !fault.empty()) {
        Log::Error("The archive {} is refused: {}", path, fault);
        return false;
    }
    std::string content;
    for (zip_int64_t i = 0; i < zip_get_num_entries(archive.get(), 0); ++i) {
        std::string name = zip_get_name(archive.get(), i, 0), target = folder + "/" + name;
        if (name.back() == '/') {
            if (!Files::MakeFolder(target)) return false;
        } else if (!ReadEntry(archive.get(), i, content)) {
            Log::Error("The archive {} is broken at \"{}\"", path, name);
            return false;
        } else if (!Files::Write(target, content)) {
            return false;
        }
    }
    return true;
}

}  // namespace ZipArchive
