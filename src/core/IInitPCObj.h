#pragma once

// Something in the scene that needs the game's controllers, and is initialised once they are ready. Derive from
// InitPCComponent, or from OnlyInGame where the scene has only one.
class IInitPCObj {
public:
    virtual ~IInitPCObj() = default;
    virtual void Init() = 0;

protected:
    void AwaitControllers();
};
