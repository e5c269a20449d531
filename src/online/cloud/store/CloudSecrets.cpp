#include "online/cloud/store/CloudSecrets.h"

#include <sodium.h>

#include <array>
#include <vector>

namespace CloudSecrets {
namespace {

std::string InHex(const unsigned char* bytes, std::size_t count) {
    std::string text(count * 2 + 1, '\0');
    sodium_bin2hex(text.data(), text.size(), bytes, count);
    text.pop_back();
    return text;
}

}  // namespace

std::string DrawHex(std::size_t count) {
    std::vector<unsigned char> bytes(count);
    randombytes_buf(bytes.data(), count);
    return InHex(bytes.data(), count);
}

std::string HashOf(const std::string& secret) {
    std::array<unsigned char, crypto_generichash_BYTES> hash;
    crypto_generichash(hash.data(), hash.size(), reinterpret_cast<const unsigned char*>(secret.data()), secret.size(),
                       nullptr, 0);
    return InHex(hash.data(), hash.size());
}

bool IsSecret(const std::string& secret, const std::string& hash) {
    const std::string own = HashOf(secret);
    return own.size() == hash.size() && sodium_memcmp(own.data(), hash.data(), hash.size()) == 0;
}

}  // namespace CloudSecrets
