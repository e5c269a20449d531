#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct OggVorbis_File;

// A sound file being read. One that can't be read is logged by name and counts as empty.
class OggFile {
public:
    // Samples of 16 bits, left and right in turn if there are two channels.
    using Samples = std::vector<int16_t>;

    explicit OggFile(const std::string& path);
    ~OggFile();

    int Rate() const { return rate; }
    int Channels() const { return channels; }
    int64_t Frames() const { return frames; }

    void Seek(int64_t frame);
    // The next frames; fewer, and at last none, at the end.
    Samples Read(int64_t count);

private:
    std::string path;
    std::unique_ptr<OggVorbis_File> file;
    int rate = 44100, channels = 1;
    int64_t frames = 0;
};
