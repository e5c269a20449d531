#pragma once

#include <algorithm>
#include <concepts>
#include <string>
#include <vector>

#include "engine/app/Log.h"

// A row of a data file with a name of its own, by which saves know it.
template <class T>
concept IIDObject = requires(T& object, const T& same, const std::string& id) {
    { same.GetID() } -> std::convertible_to<std::string>;
    object.SetID(id);
};

// Names for such rows: "pick_0", "pick_1".
namespace Utils {

// The first free one from that number on.
template <IIDObject T>
std::string FreeID(const std::vector<T>& idCollection, const std::string& alkuosa, std::size_t number) {
    while (true) {
        std::string id = fmt::format("{}_{}", alkuosa, number++);
        if (std::ranges::find(idCollection, id, &T::GetID) == idCollection.end()) return id;
    }
}
// For one more row.
template <IIDObject T>
std::string GeneroiUudenID(const std::vector<T>& idCollection, const std::string& alkuosa) {
    return FreeID(idCollection, alkuosa, idCollection.size());
}

template <IIDObject T>
void CheckDuplicates(const std::vector<T>& idCollection) {
    for (std::size_t i = 0; i < idCollection.size(); ++i) {
        for (std::size_t j = 0; j < idCollection.size(); ++j) {
            const std::string& id = idCollection[i].GetID();
            if (i != j && id == idCollection[j].GetID()) Log::Warning("Duplicate {} in index {} and {}", id, i, j);
        }
    }
}

// Names all rows that have no name yet.
template <IIDObject T>
void GenerateIDs(std::vector<T>& idCollection, const std::string& alkuosa) {
    for (std::size_t i = 0; i < idCollection.size(); ++i) {
        if (idCollection[i].GetID().empty()) idCollection[i].SetID(FreeID(idCollection, alkuosa, i));
    }
    CheckDuplicates(idCollection);
}

}  // namespace Utils
