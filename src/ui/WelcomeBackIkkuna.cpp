#include "ui/WelcomeBackIkkuna.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(WelcomeBackIkkuna)
