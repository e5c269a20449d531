#pragma once

// Something in the scene that needs the game's controllers. It adds itself to PeliControl when it is made, and is
// initialised once they are ready.
class IInitPCObj {
public:
    virtual ~IInitPCObj() = default;
    virtual void Init() = 0;
};
