#include "core/save/Crc16.h"

namespace Crc16 {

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
    return fmt::format("{:=<{}}", Compute(bytes), ChecksumLength);
}

}  // namespace Crc16
