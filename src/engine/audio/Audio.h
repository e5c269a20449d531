#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/audio/Voice.h"

// The device that sounds are heard from. Without one everything plays on in silence: sounds take their time and end.
// Called from the main thread only.
namespace Audio {

enum class Output { Speakers, Nowhere };

// May be called again to change the output; what plays goes on there.
void Open(Output output = Output::Speakers);
void Close();

// Once a frame, with the time that passed since the last.
void Update(double seconds);
// All sounds stand still while the app does.
void SetPaused(bool paused);
// They go on unheard.
void SetMuted(bool muted);

// There are places for 32 sounds. When all are taken, the quietest effect gives way, the oldest of several; music and
// whatever else loops never does, so the answer may be a voice that has ended already.
std::shared_ptr<Voice> Play(const AudioClip& clip, const Voice::Settings& settings = {});

// The names of the clips started since last asked.
std::vector<std::string> TakeStarted();

// Lets time pass for the sounds as `Update` does, and gives what nobody hears, left and right in turn, 44100 times a
// second. Only for output to nowhere.
std::vector<float> Render(double seconds);

}  // namespace Audio
