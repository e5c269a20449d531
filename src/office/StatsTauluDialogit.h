#pragma once

#include <string>
#include <vector>

#include "core/StatType.h"
#include "engine/data/Fields.h"
#include "foundation/texts/LocalizedString.h"

// A line on the notice board.
struct TauluDialogiBase {
    LocalizedString teksti;
    FIELDS(teksti)

    virtual ~TauluDialogiBase() = default;
    virtual std::string Text() const { return teksti; }
};

// One that tells how much the player has done.
struct TauluDialogiStats : TauluDialogiBase {
    StatType statsNimi = StatType::oreTaps;
    FIELDS(teksti, statsNimi)

    std::string Text() const override;
};

// All that may stand there.
struct StatsTauluDialogit {
    std::vector<TauluDialogiBase> pelkatTekstit;
    std::vector<TauluDialogiStats> statsTekstit;
    FIELDS(pelkatTekstit, statsTekstit)

    void Complete();
    // Null if there is nothing of the kind that was drawn.
    const TauluDialogiBase* HaeRandomDialogi() const;
};
