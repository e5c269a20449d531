#pragma once

#include <future>
#include <string>

#include "engine/audio/OggFile.h"

// A sound or piece of music that can be played any number of times at once. A short one is read whole, by another
// thread, as soon as it is known; a long one is read while it plays.
class AudioClip {
public:
    // The clip at assets/sounds/<name>.ogg, or none. Clips are kept for as long as the program runs.
    static const AudioClip* Find(const std::string& name);
    // Plays nothing.
    static const AudioClip& Placeholder();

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
    AudioClip() = default;
    explicit AudioClip(const std::string& name);

    std::string name;
    int rate = 44100, channels = 1;
    int64_t frames = 0;
    std::shared_future<OggFile::Samples> samples;
};
