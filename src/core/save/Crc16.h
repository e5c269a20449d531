#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// The checksum at the end of a save file (CRC-16/ARC).
namespace Crc16 {

constexpr std::size_t ChecksumLength = 5;

// `before` is the checksum of what stands before these bytes.
std::uint16_t Compute(std::string_view bytes, std::uint16_t before = 0);
// In digits, filled up to the length with "=".
std::string ComputeChecksum(std::string_view bytes);
// None for what is no whole checksum.
std::optional<std::uint16_t> ParseChecksum(std::string_view text);

}  // namespace Crc16
