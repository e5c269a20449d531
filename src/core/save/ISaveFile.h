#pragma once

#include "engine/data/Record.h"

// A record that is a save file of its own: its fields are the file. Each such class has RECORD(Class, ISaveFile) and
// FIELDS, and DEFINE_RECORD(Class) in its .cpp; SaveS::GetFile gives the one in use.
class ISaveFile {
public:
    virtual ~ISaveFile() = default;
    RECORD(ISaveFile, void)
};
