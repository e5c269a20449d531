#pragma once

#include "shop/OstoUIObj.h"

class Image;
struct OstoElixir;

// Elixir for diamonds. The player is asked before he pays.
class OstoUIObjElixir : public OstoUIObjPeliosto {
public:
    void Init(const OstoElixir& newData);

private:
    void OnOstoPainettu() override;
    void OnOstettu();

    Ref<Text> amount;
    Ref<Image> image;
    FIELDS(amount, image)

    const OstoElixir* data = nullptr;
    COMPONENT(OstoUIObjElixir, OstoUIObjPeliosto)
};
