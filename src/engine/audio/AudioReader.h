#pragma once

#include <functional>
#include <future>

#include "engine/audio/OggFile.h"

// The one thread that reads sounds, so that no frame waits for a disk or a decoder.
namespace AudioReader {

using Job = std::function<OggFile::Samples()>;

// Jobs run one after another in the order given.
std::future<OggFile::Samples> Run(Job job);

}  // namespace AudioReader
