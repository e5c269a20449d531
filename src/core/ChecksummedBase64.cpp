#include "core/ChecksummedBase64.h"

#include <stdexcept>

#include "core/Crc16.h"
#include "engine/app/Log.h"

namespace ChecksummedBase64 {
namespace {

constexpr std::string_view digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

std::string Encode(std::string_view bytes) {
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    // Three bytes become four digits; missing bytes at the end are marked by "=".
    for (std::size_t i = 0; i < bytes.size(); i += 3) {
        auto byte = [&](std::size_t at) { return at < bytes.size() ? static_cast<unsigned char>(bytes[at]) : 0u; };
        unsigned group = byte(i) << 16 | byte(i + 1) << 8 | byte(i + 2);
        text += digits[group >> 18];
        text += digits[group >> 12 & 63];
        text += i + 1 < bytes.size() ? digits[group >> 6 & 63] : '=';
        text += i + 2 < bytes.size() ? digits[group & 63] : '=';
    }
    return text;
}

std::string Decode(std::string_view text) {
    static const auto values = [] {
        std::array<std::int8_t, 256> all;
        all.fill(-1);
        for (std::size_t i = 0; i < digits.size(); ++i) all[static_cast<unsigned char>(digits[i])] = i;
        return all;
    }();
    bool valid = text.size() % 4 == 0;
    for (int i = 0; i < 2 && text.ends_with('='); ++i) text.remove_suffix(1);
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3 + 2);
    unsigned group = 0;
    int bits = 0;
    for (unsigned char digit : text) {
        valid = valid && values[digit] >= 0;
        group = group << 6 | (values[digit] & 63);
        bits += 6;
        if (bits < 8) continue;
        bits -= 8;
        bytes += static_cast<char>(group >> bits);
    }
    if (!valid) throw std::runtime_error("not valid Base64");
    return bytes;
}

}  // namespace

std::string Obfuscate(std::string_view input) {
    return Encode(input) + Crc16::ComputeChecksum(input);
}

std::string Deobfuscate(std::string_view obfuscated) {
    std::size_t length = std::max<std::size_t>(obfuscated.size(), Crc16::ChecksumLength) - Crc16::ChecksumLength;
    std::string text = Decode(obfuscated.substr(0, length));
    if (obfuscated.substr(length) != Crc16::ComputeChecksum(text)) Log::Info("The data was changed.");
    return text;
}

}  // namespace ChecksummedBase64
