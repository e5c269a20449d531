#pragma once

class CheatConsolePage;

// The console's entries for the templates by which the file store knows something of its files.
namespace PropertyTemplates {

void AddEntries(CheatConsolePage& page);

}  // namespace PropertyTemplates
