#pragma once

#include <string>

// A thing's name above its picture. Only English writes every word of a title large: "Epic Chest", but "Coffre en
// bois".
std::string AsTitle(const std::string& name);
