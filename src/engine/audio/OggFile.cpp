#include "engine/audio/OggFile.h"

#include <vorbis/vorbisfile.h>

#include <bit>

#include "engine/app/Log.h"

OggFile::OggFile(const std::string& path) : path(path), file(std::make_unique<OggVorbis_File>()) {
    int error = ov_fopen(path.c_str(), file.get());
    const vorbis_info* info = error ? nullptr : ov_info(file.get(), -1);
    if (error) {
        file.reset();
        Log::Error("Can't read the sound {}: {}", path,
                   error == OV_EREAD ? "no such file" : "it is no Ogg Vorbis file");
    } else if (info->channels > 2) {
        Log::Error("The sound {} has {} channels; two are the most", path, info->channels);
    } else {
        rate = info->rate;
        channels = info->channels;
        frames = std::max<int64_t>(ov_pcm_total(file.get(), -1), 0);
    }
}

OggFile::~OggFile() {
    if (file) ov_clear(file.get());
}

void OggFile::Seek(int64_t frame) {
    if (frames > 0) ov_pcm_seek(file.get(), std::clamp<int64_t>(frame, 0, frames));
}

OggFile::Samples OggFile::Read(int64_t count) {
    Samples samples(frames > 0 ? count * channels : 0);
    size_t filled = 0;
    while (filled < samples.size()) {
        long bytes = ov_read(file.get(), reinterpret_cast<char*>(&samples[filled]), (samples.size() - filled) * 2,
                             std::endian::native == std::endian::big, 2, 1, nullptr);
        if (bytes == OV_HOLE) continue;
        if (bytes < 0) Log::Error("The sound {} is broken", path);
        if (bytes <= 0) break;
        filled += bytes / 2;
    }
    samples.resize(filled);
    return samples;
}
