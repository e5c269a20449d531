#pragma once

#include <string>
#include <string_view>

// The form in which save files lie on disk: Base64, which players don't edit by accident, and a checksum.
namespace ChecksummedBase64 {

std::string Obfuscate(std::string_view input);
// A wrong checksum is only logged; raises std::runtime_error for what isn't Base64.
std::string Deobfuscate(std::string_view obfuscated);

}  // namespace ChecksummedBase64
