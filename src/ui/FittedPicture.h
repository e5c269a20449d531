#pragma once

#include "engine/data/Asset.h"
#include "engine/render/Sprite.h"

class Image;

// Shows something as large as the object around the picture allows. Miners are drawn with much room to swing their
// tools, which doesn't count here.
void ShowFittedPicture(Image& picture, const Asset<Sprite>& kuva);
