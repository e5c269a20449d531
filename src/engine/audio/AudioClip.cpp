#include "engine/audio/AudioClip.h"

#include <map>

#include "engine/audio/AudioReader.h"
#include "engine/files/Files.h"

const AudioClip* AudioClip::Find(const std::string& name) {
    static std::map<std::string, std::unique_ptr<const AudioClip>> clips;
    auto [place, isNew] = clips.try_emplace(name);
    if (isNew) place->second.reset(new AudioClip(name));
    return place->second->frames > 0 ? place->second.get() : nullptr;
}

AudioClip::AudioClip(const std::string& name) : name(name) {
    OggFile file(Path());
    rate = file.Rate();
    channels = file.Channels();
    frames = file.Frames();
    if (frames > 0 && !IsLong())
        samples = AudioReader::Run([path = Path(), frames = frames] { return OggFile(path).Read(frames); });
}

std::string AudioClip::Path() const {
    return Files::AssetPath("sounds/" + name + ".ogg");
}
