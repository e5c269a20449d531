#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

// The form in which save files lie on disk: Base64, which players don't edit by accident, and a checksum.
namespace ChecksummedBase64 {

std::string Obfuscate(std::string_view input);
// A wrong checksum is only logged; raises std::runtime_error for what isn't Base64.
std::string Deobfuscate(std::string_view obfuscated);
// The same for what is no use in parts: a wrong checksum is an error, too.
std::string DeobfuscateWhole(std::string_view obfuscated);

// Whatever can be read of a damaged text; of the rest, zeros remain.
std::string DeobfuscateDamaged(std::string_view obfuscated);

// What may be wrong in a damaged text, the likeliest last: a character, one of the checksum, or a single bit of either.
enum class Wrong { Character, Checksum, Bit };
// What it then said, if that is all. The checksum leaves few texts that make sense, but of a long one more than one.
struct Original {
    std::string bytes;
    std::size_t place;  // from where on it isn't what can be read now
    Wrong wrong;
};
std::vector<Original> FindOriginals(std::string_view obfuscated,
                                    const std::function<bool(const std::string&)>& makesSense);

}  // namespace ChecksummedBase64
