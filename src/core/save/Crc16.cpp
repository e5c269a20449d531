#include "core/save/Crc16.h"

#include "engine/data/Parsing.h"

namespace Crc16 {
namespace {

std::string ToText(std::uint16_t checksum) {
    return fmt::format("{:=<{}}", checksum, ChecksumLength);
}

}  // namespace

std::uint16_t Compute(std::string_view bytes, std::uint16_t before) {
    static const auto table = [] {
        constexpr std::uint16_t polynomial = 0xA001;
        std::array<std::uint16_t, 256> values{};
        for (int i = 0; i < 256; ++i) {
            std::uint16_t value = i;
            for (int bit = 0; bit < 8; ++bit) value = value >> 1 ^ (value & 1 ? polynomial : 0);
            values[i] = value;
        }
        return values;
    }();
    std::uint16_t value = before;
    for (unsigned char byte : bytes) value = table[(byte ^ value) & 0xff] ^ value >> 8;
    return value;
}

std::string ComputeChecksum(std::string_view bytes) {
    return ToText(Compute(bytes));
}

std::optional<std::uint16_t> ParseChecksum(std::string_view text) {
    const auto value = ParseNumber<std::uint16_t>(text.substr(0, text.find('=')));
    return value && ToText(*value) == text ? value : std::nullopt;
}

}  // namespace Crc16
