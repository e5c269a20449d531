#include "core/save/SaveFolder.h"

#include <stdexcept>

#include "engine/files/Files.h"

namespace SaveFolderExtensions {

std::string Name(SaveFolder folder) {
    if (folder == SaveFolder::Default) return "MainSave";
    if (folder == SaveFolder::Event) return "EventSave";
    throw std::logic_error(fmt::format("Name not defined for {}", static_cast<int>(folder)));
}

std::string Path(SaveFolder folder) {
    std::string name = Name(folder);
    return (folder == SaveFolder::Event ? Path(SaveFolder::Default) : Files::DataFolder()) + "/" + name;
}

}  // namespace SaveFolderExtensions
