#include "core/DataContainer.h"

template Asset<DataContainer> LoadAsset(const std::string& name);
