#include "engine/audio/AudioClip.h"

#include <map>

#include "engine/audio/AudioReader.h"
#include "engine/files/Files.h"

const AudioClip* AudioClip::Find(const std::string& name) {
    static std::map<std::string, std::unique_ptr<const AudioClip>> clips;
    if (auto known = clips.find(name); known != clips.end()) return known->second.get();
    if (!Files::Exists(Files::AssetPath("sounds/" + name + ".ogg"))) return nullptr;
    return clips.emplace(name, new AudioClip(name)).first->second.get();
}

const AudioClip& AudioClip::Placeholder() {
    static const AudioClip none;
    return none;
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
