#include "sound/MusicManager.h"

#include "core/DataControl.h"
#include "core/PassingTime.h"
#include "core/SharedSaveData.h"
#include "core/start/AlkuPanelUI.h"
#include "economy/powerups/PowerupControl.h"
#include "engine/data/Define.h"
#include "engine/objects/Time.h"
#include "foundation/lists/RandomPicks.h"

DEFINE_COMPONENT(MusicManager)

namespace {

// What is heard often has several takes: "coin", "coin-2" and so on. This draws one of the others.
Asset<AudioClip> AnotherTake(const AudioClip& last) {
    static std::map<std::string, std::vector<const AudioClip*>> allTakes;
    const std::string first = last.Name().substr(0, last.Name().find_last_not_of("-0123456789") + 1);
    std::vector<const AudioClip*>& takes = allTakes[first];
    if (takes.empty()) {
        for (const AudioClip* take = AudioClip::Find(first); take;) {
            takes.push_back(take);
            take = AudioClip::Find(fmt::format("{}-{}", first, takes.size() + 1));
        }
    }
    const int count = static_cast<int>(takes.size());
    if (count < 2) return &last;
    const auto place = std::ranges::find(takes, &last) - takes.begin();
    return takes.at((place + Random::Range(1, count)) % count);
}

// Before the game opens on its first picture, and while time passes at once, much happens that nobody sees.
bool IsOutOfSight() {
    return PassingTime::IsOn() || (AlkuPanelUI::HasInstance() && AlkuPanelUI::Instance()->IsLoading());
}

}  // namespace

void MusicManager::Init(bool gameInit) {
    if (!effectsReady) InitEffects();
    if (gameInit && !musicReady) InitMusic();
}

void MusicManager::InitEffects() {
    effectsReady = true;
    if (!audioClips) return;
    for (const AClip& entry : audioClips->kappaleet) {
        auto [place, isNew] = aanet.try_emplace(entry.nimi);
        if (!isNew) {
            Log::Error("There are two sounds called \"{}\"", entry.nimi);
            continue;
        }
        Ref<AudioSource> source = Object().Add<AudioSource>();
        source->SetClip(entry.clip);
        source->SetVolume(entry.defAanenvoimakkuus);
        source->SetPitch(entry.pitch.Arvo());
        place->second = {source, entry.pitch};
    }
}

void MusicManager::InitMusic() {
    musicReady = true;
    auto save = DataControl::SharedSave();
    SetMuted(save->isMusicMuted, SoundTypes::music, false);
    SetMuted(save->isSFXMuted, SoundTypes::sfx, false);

    soittojarjestys.resize(musiikkiClips->kappaleet.size());
    std::iota(soittojarjestys.begin(), soittojarjestys.end(), 0);
    if (kaytaLoopSysteemia) {
        nSoitettava = 0;
        musicSource->SetLoop(true);
    } else {
        Shuffle(soittojarjestys);
    }
    musiikkiCR = StartRoutine(MusicLoop());
}

void MusicManager::SetMuted(bool muted, SoundTypes optionToSet, bool save) {
    if (optionToSet == SoundTypes::music) {
        musicMuted = muted;
        musicSource->SetMuted(muted);
        extraSource->SetMuted(muted);
        if (save) DataControl::SharedSave()->isMusicMuted = muted;
    } else {
        sfxMuted = muted;
        if (save) DataControl::SharedSave()->isSFXMuted = muted;
    }
}

// -- effects --

AClipObj* MusicManager::FindEffect(const std::string& name) {
    auto found = aanet.find(name);
    return found == aanet.end() ? nullptr : &found->second;
}

AClipObj* MusicManager::HaeAClipObj(const std::string& aclipNimi) {
    Init(false);
    AClipObj* effect = FindEffect(aclipNimi);
    if (!effect) Log::Error("Ei loydetty nimella {} audiosourcea!", aclipNimi);
    return effect;
}

std::string MusicManager::HaeAanienStr() const {
    std::string names;
    for (const AClip& entry : audioClips->kappaleet) names += entry.nimi + "\n";
    return names;
}

void MusicManager::PlaySound(const std::string& name, bool ignoreRndPitch, float minPlayFrequency) {
    // A scene without sounds is a silent one.
    if (sfxMuted || !audioClips || IsOutOfSight()) return;
    AClipObj* effect = FindEffect(name);
    if (!effect) {
        Log::Error("Playing {} failed: not found from data", name);
        return;
    }
    if (minPlayFrequency > 0) {
        if (Time::Now() - effect->lastPlayed < minPlayFrequency) return;
        effect->lastPlayed = Time::Now();
    }
    if (!ignoreRndPitch && effect->pitch.mode != MinMaxRandomState::scalar)
        effect->aSource->SetPitch(effect->pitch.Arvo());
    effect->aSource->PlayOneShot(effect->aSource->Clip());
    effect->aSource->SetClip(AnotherTake(*effect->aSource->Clip()));
}

void MusicManager::PlayWithPitch(const std::string& name, float pitch) {
    if (AClipObj* effect = FindEffect(name)) effect->aSource->SetPitch(pitch);
    PlaySound(name, true);
}

void MusicManager::PlaySoundWithDelay(const std::string& name, float delay) {
    StartRoutine(DelayedSound(name, delay));
}

Routine<> MusicManager::DelayedSound(std::string name, float delay) {
    co_await Seconds(delay);
    PlaySound(name);
}

void MusicManager::PlaySoundWithLoop(const std::string& name, int loopcount, float delay, float startDelay,
                                     bool estaPaallekkaiset) {
    if (estaPaallekkaiset) loopingSounds[name].Stop();
    RoutineHandle row = StartRoutine(RepeatedSound(name, loopcount, delay, startDelay));
    if (estaPaallekkaiset) loopingSounds[name] = row;
}

Routine<> MusicManager::RepeatedSound(std::string name, int loopcount, float delay, float startDelay) {
    if (startDelay > 0) co_await Seconds(startDelay);
    for (int i = 0; i < loopcount; ++i) {
        PlaySound(name);
        co_await Seconds(delay);
    }
}

void MusicManager::PlaySoundLoop(const std::string& name) {
    AClipObj* effect = FindEffect(name);
    if (sfxMuted || !effect) return;
    effect->aSource->SetLoop(true);
    effect->aSource->Play();
}

void MusicManager::StopSound(const std::string& name) {
    if (AClipObj* effect = FindEffect(name)) effect->aSource->Stop();
}

void MusicManager::SetAudioSourceMuted(const std::string& aSourceNimi, bool muted) {
    if (AClipObj* effect = FindEffect(aSourceNimi)) effect->aSource->SetMuted(muted);
}

// -- main music --

Routine<> MusicManager::MusicLoop() {
    if (soittojarjestys.empty()) co_return;
    while (true) {
        if (!kaytaLoopSysteemia) nSoitettava = (nSoitettava + 1) % int(soittojarjestys.size());
        mainMusicClip = &NextTrack();
        PlayMusic(*mainMusicClip, true);
        if (kaytaLoopSysteemia) co_return;
        co_await Seconds(mainMusicClip->clip->Length() + musiikkiPaatyDelay);
    }
}

const AClip& MusicManager::NextTrack() const {
    const AClip* ofEvent = DataControl::EventMusic();
    return ofEvent ? *ofEvent : Track(soittojarjestys.at(nSoitettava));
}

void MusicManager::SoitaSeuraavabiisiSuoraan() {
    musiikkiCR.Stop();
    musiikkiCR = StartRoutine(MusicLoop());
}

void MusicManager::PlayMusic(int ind, bool aloitaAlusta) {
    PlayMusic(Track(ind), aloitaAlusta);
}

void MusicManager::PlayMusic(const AClip& soitettava, bool aloitaAlusta) {
    double position = kaytaLoopSysteemia && !aloitaAlusta ? musicSource->Position() : 0;
    musicSource->Stop();
    musicSource->SetClip(soitettava.clip);
    // Under extra music it stays silent.
    if (musicPlaying == MusicPlaying::normal) musicSource->SetVolume(soitettava.defAanenvoimakkuus);
    musicSource->Play();
    if (position > 0) musicSource->SetPosition(position);
}

float MusicManager::MainMusicVolume() const {
    const AClip& track = mainMusicClip ? *mainMusicClip : Track(soittojarjestys.at(nSoitettava));
    return track.defAanenvoimakkuus;
}

void MusicManager::AsetaMainMusicNormaaliVoimakkuus() {
    musicSource->SetVolume(MainMusicVolume());
    musicPlaying = MusicPlaying::normal;
}

void MusicManager::AsetaMainMusicSuhteellinenVoimakkuus(float pr) {
    musicSource->SetVolume(MainMusicVolume() * pr);
}

// -- extra music --

std::string MusicManager::TopExtraMusic() const {
    auto top = std::ranges::max_element(extraMusicPriority, {}, &std::pair<std::string, int>::second);
    return top == extraMusicPriority.end() ? "" : top->first;
}

void MusicManager::PlayExtraMusic(const std::string& nimi, int priority) {
    for (const auto& [name, _] : extraMusicPriority) {
        if (name == nimi) return;
    }
    extraMusicPriority.emplace_back(nimi, priority);
    if (TopExtraMusic() != nimi) return;
    StartExtraMusic(nimi, nimi == "PowerupRushHour" ? PowerupControl::Instance()->HaeRushHourPitch() : -1);
}

void MusicManager::StartExtraMusic(const std::string& nimi, float customPitch) {
    const auto& clips = extraClips->kappaleet;
    auto entry = std::ranges::find(clips, nimi, &AClip::nimi);
    if (entry == clips.end()) return;
    musicSource->SetVolume(0);
    extraSource->SetClip(entry->clip);
    extraSource->SetPitch(customPitch == -1 ? entry->pitch.Arvo() : customPitch);
    FadeVolume(extraSource, entry->defAanenvoimakkuus, 1, 0);
    extraSource->Play();
    musicPlaying = MusicPlaying::extra;
}

void MusicManager::StopExtraMusic(const std::string& name) {
    if (name.empty()) {
        Log::Error("StopExtraMusic: name is null or empty!");
        return;
    }
    bool wasHeard = name == TopExtraMusic();
    std::erase_if(extraMusicPriority, [&](const auto& entry) { return entry.first == name; });
    if (!wasHeard) return;
    extraSource->Stop();
    if (!extraMusicPriority.empty()) {
        StartExtraMusic(TopExtraMusic());
    } else {
        AsetaMainMusicNormaaliVoimakkuus();
        FadeVolume(musicSource, musicSource->Volume(), 1, 0);
    }
}

void MusicManager::StopPlayingExtraMusic() {
    if (!extraMusicPriority.empty()) StopExtraMusic(TopExtraMusic());
}

void MusicManager::FadeVolume(Ref<AudioSource> source, float loppuArvo, float kesto, float alkuarvo) {
    fadeCR.Stop();
    fadeCR = StartRoutine(Fade(source, loppuArvo, kesto, alkuarvo < 0 ? source->Volume() : alkuarvo));
}

Routine<> MusicManager::Fade(Ref<AudioSource> source, float loppuArvo, float kesto, float alkuarvo) {
    for (float t = 0; t < kesto; t += Time::Delta()) {
        source->SetVolume(std::lerp(alkuarvo, loppuArvo, t / kesto));
        co_await NextFrame();
    }
    source->SetVolume(loppuArvo);
}
