#pragma once

#include <memory>

#include "core/save/ISaveFile.h"
#include "foundation/objects/SingletonDestroy.h"

class IntervalTimer;

// What is remembered of the hens: the file "Henhouse".
class HenhouseSave : public ISaveFile {
public:
    int eggs = 0;
    double untilNextEgg = 600;

    FIELDS(eggs, untilNextEgg)
    RECORD(HenhouseSave, ISaveFile)
};

// Hens behind the factory, which lay an egg every ten minutes, whether the player is there or not.
class Henhouse : public SingletonDestroy<Henhouse> {
public:
    void Init();
    void SaveData();

    int Eggs() const { return Saved()->eggs; }

private:
    static std::shared_ptr<HenhouseSave> Saved();
    void Lay();

    std::shared_ptr<IntervalTimer> nextEgg;
    COMPONENT(Henhouse, Component)
};
