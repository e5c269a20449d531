#pragma once

#include <functional>
#include <string>
#include <string_view>

// The form in which save files lie on disk: Base64, which players don't edit by accident, and a checksum.
namespace ChecksummedBase64 {

std::string Obfuscate(std::string_view input);
// A wrong checksum is only logged; raises std::runtime_error for what isn't Base64.
std::string Deobfuscate(std::string_view obfuscated);
// The same for what is no use in parts: a wrong checksum is an error, too.
std::string DeobfuscateWhole(std::string_view obfuscated);

// Whatever can be read of a damaged text. If a single character is wrong, the checksum tells what it was, and the first
// such text that makes sense is given; of more, zeros remain.
std::string DeobfuscateDamaged(std::string_view obfuscated, const std::function<bool(const std::string&)>& makesSense);

}  // namespace ChecksummedBase64
