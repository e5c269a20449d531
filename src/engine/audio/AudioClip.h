#pragma once

#include <future>
#include <string>

#include "engine/audio/OggFile.h"

// A sound or piece of music that can be played any number of times at once. A short one is read whole, by another
// thread, as soon as it is known; a long one is read while it plays.
class AudioClip {
public:
    // The clip of `assets/sounds/<name>.ogg`; none, and a log line, if that can't be read. Clips are kept for as long
    // as the program runs.
    static const AudioClip* Find(const std::string& name);

    const std::string& Name() const { return name; }
    // In seconds.
    double Length() const { return double(frames) / rate; }

    bool IsLong() const { return Length() > 5; }
    int Rate() const { return rate; }
    int Channels() const { return channels; }
    int64_t Frames() const { return frames; }
    // All of a short clip. Waits if it was found just now.
    const OggFile::Samples& Samples() const { return samples.get(); }
    std::string Path() const;

private:
    explicit AudioClip(const std::string& name);

    std::string name;
    int rate, channels;
    int64_t frames;
    std::shared_future<OggFile::Samples> samples;
};
