#include "office/ParkingLot.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(ParkingLot)
