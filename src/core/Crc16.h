#pragma once

#include <string>
#include <string_view>

// The checksum at the end of a save file (CRC-16/ARC).
namespace Crc16 {

constexpr int ChecksumLength = 5;

// In digits, filled up to the length with "=".
std::string ComputeChecksum(std::string_view bytes);

}  // namespace Crc16
