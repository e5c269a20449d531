"""Makes planets' textures: islands, thrown at a square of sea until they fit.

What was made is kept in GeneroituPlaneetta.json beside this script, so that the same planets can be drawn again.
"""

import json
import os
import random
import sys

SIZE = 100
TRIES = 300
KEPT_IN = os.path.join(os.path.dirname(__file__), "GeneroituPlaneetta.json")


def ColorEquals(col1, col2):
    """Whether they look the same. How clear they are doesn't count."""
    return all(round(a * 100) == round(b * 100) for a, b in zip(col1[:3], col2[:3]))


def is_same(col1, col2):
    return sum((a - b) ** 2 for a, b in zip(col1, col2)) < 1e-10


class PalloTextureGenerator:
    """Pictures and textures are rows of colours, the lowest first."""

    def __init__(self, saaret, maaColor, ulkoColor, meriColor, maxSaariCount=2):
        self.saaret = saaret  # pictures of islands, with ulkoColor around them
        self.maaColor, self.ulkoColor, self.meriColor = maaColor, ulkoColor, meriColor
        self.maxSaariCount = maxSaariCount
        self.text = None  # the texture that is being made
        self.genPlaneetta = {"planeetat": []}
        if os.path.exists(KEPT_IN):
            with open(KEPT_IN) as file:
                self.genPlaneetta = json.load(file)

    def GeneroiSprite(self):
        """One more texture."""
        made = {"saaret": []}
        self.genPlaneetta["planeetat"].append(made)
        self.text = self.sea()
        tries = 0
        while len(made["saaret"]) < self.maxSaariCount:
            if tries == TRIES:
                print("Failed", file=sys.stderr)
                break
            tries += 1
            ind = random.randrange(len(self.saaret))
            x = random.randrange(SIZE - len(self.saaret[ind][0]))
            y = random.randrange(SIZE - len(self.saaret[ind]))
            if self.OllaankoPaalla(x, y, ind, self.text):
                continue
            self.TaytaVarillaMaaosat(self.text, x, y, ind)
            made["saaret"].append({"ind": ind, "x": x, "y": y})
        self.TaytaVarillaJosEiMaa(self.text, self.meriColor)
        return self.text

    def SerializeSaaret(self):
        with open(KEPT_IN, "w") as file:
            planets = ",\n".join("  " + json.dumps(planet) for planet in self.genPlaneetta["planeetat"])
            file.write('{ "planeetat": [\n' + planets + " ] }\n")

    def DeserializeSaaret(self):
        """All textures that were ever made."""
        textures = []
        for planet in self.genPlaneetta["planeetat"]:
            self.text = self.sea()
            for island in planet["saaret"]:
                self.TaytaVarillaMaaosat(self.text, island["x"], island["y"], island["ind"])
            self.TaytaVarillaJosEiMaa(self.text, self.meriColor)
            textures.append(self.text)
        return textures

    def sea(self):
        texture = [[None] * SIZE for _ in range(SIZE)]
        self.TaytaVarilla(texture, self.meriColor)
        return texture

    def TaytaVarilla(self, targetTex, vari):
        for row in targetTex:
            row[:] = [vari] * len(row)

    def TaytaVarillaMaaosat(self, targetTex, alkuX, alkuY, saariInd):
        for x, y, colour in self.land(alkuX, alkuY, saariInd):
            targetTex[y][x] = colour

    def TaytaVarillaJosEiMaa(self, targetTex, vari):
        for row in targetTex:
            row[:] = [vari if is_same(colour, self.ulkoColor) else colour for colour in row]

    def OllaankoPaalla(self, alkuX, alkuY, saariInd, targetTex):
        """Whether the island would cover another one there."""
        return any(not ColorEquals(targetTex[y][x], self.meriColor) for x, y, _ in self.land(alkuX, alkuY, saariInd))

    def land(self, alkuX, alkuY, saariInd):
        for y, row in enumerate(self.saaret[saariInd]):
            for x, colour in enumerate(row):
                if not is_same(colour, self.ulkoColor):
                    yield alkuX + x, alkuY + y, colour
