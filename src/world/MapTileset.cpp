#include "world/MapTileset.h"

#include "core/DataControl.h"
#include "engine/app/Log.h"
#include "engine/render/Atlas.h"
#include "foundation/Lists.h"
#include "world/map/SaariUtils.h"

namespace {

Asset<Sprite> MapPicture(const std::string& tileset, const std::string& name) {
    std::string path = "map/" + tileset + "/" + name;
    if (const Sprite* sprite = Sprite::Find(path)) return sprite;
    Log::Error("There is no picture \"{}\"", path);
    return &Sprite::Placeholder();
}

}  // namespace

void MapTileset::Complete() {
    if (maptiles.empty()) {
        maptiles.resize(SaariUtils::TILE_KINDS);
        for (int i = 1; i < SaariUtils::TILE_KINDS; ++i)
            maptiles[i].sprite = MapPicture(tilesetNimi, fmt::format("tile-{}", i));
    }
    if (kasvusto.empty()) {
        for (const Sprite* sprite : Atlas::Folder("map/" + tilesetNimi + "/growth")) kasvusto.emplace_back(sprite);
    }
    if (karttakoristeet.empty()) {
        for (const Sprite* sprite : Atlas::Folder("map/" + tilesetNimi + "/decor"))
            karttakoristeet.push_back({sprite, sprite->size});
    }
    if (!matalikko) matalikko = MapPicture(tilesetNimi, "shallows");
    if (!meri) meri = MapPicture(tilesetNimi, "sea");
}

int MapTileset::Ind() const {
    return IndexOf(DataControl::Tilesets().tilesets, Asset<MapTileset>(this), -1);
}
