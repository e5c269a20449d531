#!/usr/bin/env python3
"""Writes the industries of the planets, assets/art/map/industries: each grows through six looks, which stand on the map
and in the shop alike.

What they share comes from parts.py: later looks are made of steel, glass and light, wherever they belong.
"""

from industry_aircraft import AVIATION, SPACE, ground_shadow
from industry_buildings import CITY, POWER_PLANTS, WORKSHOPS, mill_sails, smoke
from industry_ships import CRUISES, SHIPPING
from industry_vehicles import CARS, HAULAGE, LIVESTOCK
from parts import *

# How far their foot lies above the lower edge of the picture; what flies hangs by its middle.
GROUND, WATER = 7, 12


def picture(draw, w, h, ground, name=None, **more):
    """At twice the usual size, since the shop shows it larger, and players like to go near."""
    p = Picture(w, h, LINE, pivot=f"0.5 {0.5 if ground is None else round(ground / h, 3)}", scale=2)
    draw(p, **more)
    p.save("map/industries/" + (name or draw.__name__.replace("_", "-")))


def main():
    for looks, ground in ((WORKSHOPS + POWER_PLANTS + CITY + CARS + HAULAGE + LIVESTOCK, GROUND),
                          (SHIPPING + CRUISES, WATER), (AVIATION + SPACE, None)):
        for draw, w, h in looks:
            picture(draw, w, h, ground)
    for draw, w, h in LIVESTOCK:
        for frame, step in ((1, 1), (2, -1)):
            picture(draw, w, h, GROUND, f"{draw.__name__}-walk-{frame}", step=step)
    # The mill turns on the map, chimneys smoke, and what flies has its shadow far below.
    picture(mill_sails, 124, 124, None)
    picture(smoke, 42, 70, 0)
    picture(ground_shadow, 110, 28, None)


if __name__ == "__main__":
    main()
