#include "online/cloud/store/CloudSecrets.h"

#include <sodium.h>

#include <array>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "engine/data/Utf8.h"
#include "foundation/texts/LetterCase.h"

namespace CloudSecrets {
namespace {

std::string InHex(const unsigned char* bytes, std::size_t count) {
    std::string text(count * 2 + 1, '\0');
    sodium_bin2hex(text.data(), text.size(), bytes, count);
    text.pop_back();
    return text;
}

// Accounts are found by it: to know the capitals of one more language is to lock out who has signed in with them.
std::string Lowered(std::string_view text) {
    std::string lowered;
    while (!text.empty()) Utf8::Append(lowered, LetterCase::Lower(Utf8::Next(text)));
    return lowered;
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

std::string SentName(const std::string& typedName) {
    return "service:" + Lowered(typedName);
}

// In the form of those that games make up.
std::string SentPassword(const std::string& typedName, const std::string& typedPassword) {
    std::array<unsigned char, crypto_pwhash_SALTBYTES> salt;
    const std::string seed = "game service of the town " + Lowered(typedName);
    crypto_generichash(salt.data(), salt.size(), reinterpret_cast<const unsigned char*>(seed.data()), seed.size(),
                       nullptr, 0);
    std::array<unsigned char, 16> key;
    if (crypto_pwhash(key.data(), key.size(), typedPassword.data(), typedPassword.size(), salt.data(),
                      crypto_pwhash_OPSLIMIT_INTERACTIVE, crypto_pwhash_MEMLIMIT_INTERACTIVE,
                      crypto_pwhash_ALG_ARGON2ID13) != 0) {
        throw std::runtime_error("no memory for a password");
    }
    std::string password = InHex(key.data(), key.size());
    for (int place : {8, 13, 18, 23}) password.insert(place, "-");
    return password;
}

}  // namespace CloudSecrets
