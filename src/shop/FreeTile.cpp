#include "shop/FreeTile.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/time/Countdown.h"
#include "ui/PriceButton.h"

DEFINE_COMPONENT(FreeTile)
