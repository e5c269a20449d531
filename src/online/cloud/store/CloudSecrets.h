#pragma once

#include <cstddef>
#include <string>

// Keys and tokens that the store hands out. It keeps only hashes of them.
namespace CloudSecrets {

// So many random bytes, in letters.
std::string DrawHex(std::size_t bytes);
// Quick, so only for what can't be found by trying.
std::string HashOf(const std::string& secret);
bool IsSecret(const std::string& secret, const std::string& hash);

}  // namespace CloudSecrets
