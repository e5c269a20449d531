#pragma once

#include <optional>
#include <string_view>
#include <vector>

// Which version of the game came first: "1.9" before "1.10", and "1.2" before "1.2.0".
namespace Utils {

// Two to four numbers, or nothing for what is no version.
std::optional<std::vector<int>> PartsOfVersion(std::string_view text);
// -1 if the first came before the second, 1 if after it. Raises an error for what is no version.
int VertaileVersioita(std::string_view versioA, std::string_view versioB);
int VertaileNykyistaVersiotaVersioon(std::string_view versionro);

}  // namespace Utils
