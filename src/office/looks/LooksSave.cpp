#include "office/looks/LooksSave.h"

#include "core/save/SaveS.h"
#include "core/save/SavedKey.h"

namespace {
const SavedFile LOOKS_FILE("ToimistoTiedot", Lives::ForEver);
}

std::shared_ptr<ToimistoTiedosto> LooksSave() {
    return SaveS::GetFile<ToimistoTiedosto>(LOOKS_FILE);
}
