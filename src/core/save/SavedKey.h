#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/save/SaveFile.h"

// How long the player keeps something. What he has of an event lies in a folder of its own, which goes with the event.
// What is `Unmissed` ends or renews itself by the day, or only the makers want to know it.
enum class Lives { ForEver, UntilNextPlanet, UntilNextGalaxy, Unmissed };

// The name of something saved. Whoever owns it declares it once, and uses it wherever SaveS wants a name:
//
//     const SavedKey COINS("Coins", Lives::UntilNextPlanet, "0");
//
// A move to another planet or galaxy goes through all of them. So what belongs to a planet needs no other line of code
// to end with it.
class SavedName : public std::string {
public:
    // All that are declared anywhere in the game.
    static const std::vector<const SavedName*>& All();
    // The player has moved on: what doesn't live any longer leaves the save, with its next pass.
    static void Forget(bool isNewGalaxy);

    SavedName(const SavedName&) = delete;
    virtual void Forget() const = 0;

    const Lives lives;

protected:
    SavedName(const char* name, Lives lives);
};

// A key among all others. It begins anew with the value given, or isn't there.
class SavedKey : public SavedName {
public:
    SavedKey(const char* name, Lives lives, std::optional<SaveValue> first = {})
        : SavedName(name, lives), first(first) {}
    void Forget() const override;

private:
    const std::optional<SaveValue> first;
};

// Keys that are told apart by a number: with INDUSTRIES("Industry", …), INDUSTRIES[3] is "Industry3".
class SavedKeys : public SavedName {
public:
    SavedKeys(const char* beginning, Lives lives) : SavedName(beginning, lives) {}
    std::string operator[](int number) const { return *this + std::to_string(number); }
    void Forget() const override;
};

// A file of its own.
class SavedFile : public SavedName {
public:
    SavedFile(const char* name, Lives lives) : SavedName(name, lives) {}
    void Forget() const override;
};
