#include "core/save/JsonSHelper.h"

#include <fnmatch.h>

#include <stdexcept>

#include "core/save/SaveS.h"
#include "engine/files/Files.h"
#include "shop/analytics/Analytics.h"

namespace JsonSHelper {
namespace {

DataNode DirectoryToDictionary(const std::string& dir, bool recurseSubdirectories, const std::string& searchPattern) {
    DataNode::Members files, subdirectories;
    for (const std::string& name : Files::List(dir)) {
        std::string path = dir + "/" + name;
        if (Files::IsFolder(path)) {
            if (recurseSubdirectories)
                subdirectories.emplace_back(name, DirectoryToDictionary(path, true, searchPattern));
        } else if (fnmatch(searchPattern.c_str(), name.c_str(), 0) == 0) {
            if (std::optional<std::string> text = Files::Read(path)) files.emplace_back(name, std::move(*text));
        }
    }
    if (recurseSubdirectories) files.emplace_back(SUBDIRECTORY_KEY, std::move(subdirectories));
    return files;
}

void CheckName(const std::string& name) {
    bool plain =
        !name.empty() && name != "." && name != ".." && name.find_first_of(std::string_view("/\\\0", 3)) == name.npos;
    if (!plain) throw std::runtime_error("\"" + name + "\" is no plain name of a file");
}

void Unfold(const DataNode& folder, const std::string& path, std::map<std::string, std::string>& texts) {
    if (!folder.IsObject()) throw std::runtime_error("a folder must be an object");
    for (const auto& [name, content] : folder.Children()) {
        if (name == SUBDIRECTORY_KEY) {
            for (const auto& [subfolder, files] : content.Children()) {
                CheckName(subfolder);
                Unfold(files, path + subfolder + "/", texts);
            }
        } else {
            CheckName(name);
            if (!content.IsText()) throw std::runtime_error(name + " is no text");
            texts[path + name] = content.Text();
        }
    }
}

void Restore(const std::string& directoryPath, const std::string& serializedDirectory) {
    const std::map<std::string, std::string> files = ReadFiles(serializedDirectory);
    std::string refused;
    if (!Files::MakeFolder(directoryPath)) refused = " the folder";
    for (const auto& [name, text] : files)
        if (!Files::Write(directoryPath + "/" + name, text)) refused += " " + name;
    if (!refused.empty()) throw std::runtime_error("the disk refuses" + refused);
}

}  // namespace

std::string SerializeFilesInDirectory(const std::string& directoryPath, bool recurseSubdirectories,
                                      const std::string& searchPattern) {
    DataNode files;
    SaveS::LookAtFiles([&] { files = DirectoryToDictionary(directoryPath, recurseSubdirectories, searchPattern); });
    return files.ToJson();
}

std::map<std::string, std::string> ReadFiles(const std::string& serializedDirectory) {
    std::map<std::string, std::string> texts;
    Unfold(DataNode::Parse(serializedDirectory, DataNode::Repeated::KeepLast), "", texts);
    return texts;
}

Task<bool> DeserializeFilesToDirectoryAsync(std::string directoryPath, std::string serializedDirectory) {
    return InBackground([=] {
        try {
            SaveS::FinishWriting();
            Restore(directoryPath, serializedDirectory);
            return true;
        } catch (const std::exception& error) {
            std::string report =
                fmt::format("DeserializeFilesToDirectoryAsync fail {}: {}. Input:\n{}...", ReadableName(typeid(error)),
                            error.what(), serializedDirectory.substr(0, 25));
            RunInMainThread([report] { Analytics::Log(report); });
            return false;
        }
    });
}

}  // namespace JsonSHelper
