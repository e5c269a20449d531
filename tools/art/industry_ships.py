"""The industries that swim. All of them look to the right, and stand in their own foam."""

from parts import *


# -- shipping --

def rowing_boat(p):
    """Full speed, until the lemonade is gone."""
    foam(p, 56, 56, 52)
    passenger(p, 50, 16, 8.5, "#F0B64E", tone("#E5604D"))
    p.solid(f"M8 34L40 38H74L104 30Q100 60 78 60H34Q14 60 8 34Z", WOOD, edge=4, inside=lambda: (
        p.stroke("M0 46Q56 56 112 42", WOOD.shade, 2.6), p.fill(box(0, 30, 112, 7), "#F4EBDD")))
    p.stroke("M52 36L24 62", INK, 7)
    p.stroke("M52 36L26 60", "#F4EBDD", 2.8)
    p.solid(chunk("30,50 36,56 20,70 14,64", 3), RED, edge=1, line=3)
    wash(p, 22, 92, 60)


def sailing_boat(p):
    """It came for the gold and stayed for the soup."""
    foam(p, 62, 108, 56)
    p.stroke("M58 88V8", INK, 8)
    p.stroke("M58 88V10", WOOD.top, 3)
    p.solid(blob("52,14:0 36,42 12,76:0 32,82 52,80:0 50,46"), PAPER, edge=4, inside=lambda: p.stroke("M0 58L60 50M0 74L60 68", RED.top, 7))
    p.solid(blob("66,22:0 88,46 108,78:0 86,82 66,80:0 70,52"), PAPER, edge=3.5)
    flag(p, 58, 5, "#4C8FC4", 13)
    p.solid("M8 86H116Q110 114 92 114H34Q14 114 8 86Z", tone("#B0603C", 0.45), edge=4.5, inside=lambda: p.stroke("M0 95H124", "#F4EBDD", 4.5))
    wash(p, 20, 110, 113)


def paddle_steamer(p):
    """The band has played the same waltz since spring."""
    foam(p, 84, 112, 80)
    for x in (58, 74):
        funnel(p, x, 8, 50, 9, COAL, 0, "#F5B13D")
    p.solid(box(28, 42, 102, 16, 3), CLEAN, edge=2.5, line=3.5)
    for x in range(36, 128, 12):
        p.fill(box(x, 46, 6, 7, 1), "#5FAFD6")
    p.solid(box(104, 26, 20, 17, 2), CLEAN, edge=2, line=3.5)
    p.fill(box(111, 31, 9, 6, 1), "#5FAFD6")
    p.solid(box(14, 56, 132, 20, 3), CLEAN, edge=2.5, line=3.5, inside=lambda: [p.stroke(f"M{x} 54V78", "#C9BFC9", 2.4) for x in range(20, 146, 9)])
    hull(p, "M4 76H164Q156 116 138 116H26Q10 116 4 76Z", tone("#D9573F", 0.45), "#F4EBDD", 86)
    p.solid("M42 106V82a28 28 0 0 1 56 0V106Z", GOLD, edge=3.5, line=3.5)
    for turn in range(7):
        a = math.pi * (turn + 0.5) / 7
        p.stroke(f"M{num(70 + 9 * math.cos(a))} {num(83 - 9 * math.sin(a))}L{num(70 + 21 * math.cos(a))} {num(83 - 21 * math.sin(a))}", "#B5523C", 4.5)
    flag(p, 152, 54, "#4C8FC4")
    wash(p, 18, 154, 115)


def trawler(p):
    """Catches cod, crabs, and now and then a bicycle."""
    foam(p, 74, 116, 70)
    p.stroke("M50 76V14M50 20L12 52M50 20L84 44", INK, 5)
    p.stroke("M50 76V16", "#F5A93A", 2)
    p.solid(blob("12,50:0 18,60 26,74 16,88 4,84 2,70"), tone("#8FB7A8", 0.4), edge=2, line=3, inside=lambda: p.stroke("M0 58L26 84M0 70L20 90M26 56L0 84M26 70L6 92", INK, 1.8, 0.7))
    p.solid(chunk("78,40 116,40 118,80 78,80", 3), CLEAN, edge=3.5)
    p.solid(box(74, 34, 46, 8, 3), RED, edge=2, line=3.5)
    for x in (84, 101):
        window(p, x, 49, 12, 12, x > 90)
    funnel(p, 66, 34, 78, 11, YELLOW, 0)
    hull(p, "M8 78L60 82H112L142 66Q138 120 116 120H32Q14 120 8 78Z", tone("#2F8F87", 0.45), "#F4EBDD", 92)
    p.solid(oval(126, 86, 4.5), DARKSTEEL, edge=1, line=2.6)
    for x in (24, 44):
        p.solid(oval(x, 98, 7), RUBBER, edge=1.5, line=2.6)
    wash(p, 24, 124, 119)


def freighter(p):
    """Forty thousand rubber ducks, and one that floats beside."""
    foam(p, 102, 106, 98)
    colours = (RED, BLUE, YELLOW, GREEN, PURPLE, TEAL)
    for column in range(6):
        for row in range((2, 3, 3, 2, 3, 1)[column]):
            x, y = 62 + column * 21, 54 - row * 14
            t = colours[(column * 2 + row * 5) % 6]
            p.solid(box(x, y, 21, 14, 1), t, edge=1.5, line=2.8, inside=lambda: p.stroke(f"M{x + 6} {y}v14M{x + 11} {y}v14M{x + 16} {y}v14", t.shade, 1.6))
    p.solid(chunk("18,22 52,22 54,70 18,70", 3), CLEAN, edge=3.5)
    p.solid(box(13, 17, 44, 9, 3), CLEAN, edge=2, line=3.5)
    panes(p, 25, 31, 3, 3, 9, 10, 6, 5, "#5FAFD6", 2)
    funnel(p, 26, 2, 18, 13, NAVY, 0)
    hull(p, "M4 66H176L200 56Q194 110 176 110H24Q8 110 4 66Z", COAL, "#F4EBDD", 78)
    p.fill("M14 94H190L184 104H20Z", "#DD5545")
    wash(p, 18, 190, 109)


def sun_clipper(p):
    """Sails on sunshine, and waits politely at night."""
    foam(p, 92, 122, 84)
    glow(p, 92, 116, 84, 14, "#57E0F0", 0.6)

    def cells():
        p.stroke("M40 10V100M56 10V100M72 10V100M88 10V100M104 10V100M120 10V100M30 34H150M30 50H150M30 66H150M30 82H150", "#9AD8EE", 1.8)
    p.solid(blob("60,88:0 52,50 70,8:2 96,34 104,88:0"), tone("#31559C", 0.45), edge=4, inside=cells)
    p.solid(blob("112,90:0 110,60 122,28:2 142,54 148,90:0"), tone("#31559C", 0.45), edge=3.5, inside=cells)
    p.solid(blob("22,92:0 30,74 48,74 60,92:0"), GLASS, edge=3, line=3.5)
    hull(p, "M4 92Q90 84 182 88Q160 106 128 110H34Q12 108 4 92Z", CLEAN, "#57D6E8", 99)
    p.solid(chunk("36,108 48,108 54,122 32,122", 2), TEAL, edge=2, line=3.5)
    p.solid(chunk("122,108 134,108 142,122 120,122", 2), TEAL, edge=2, line=3.5)
    wash(p, 24, 158, 124)


# -- cruises --

def raft(p):
    """All inclusive: the sun, the sea, and half a coconut."""
    foam(p, 64, 94, 60)
    p.stroke("M30 84L44 20", INK, 6)
    p.stroke("M30 84L44 22", PAPER.top, 2.4)

    def stripes():
        for x in (10, 34, 58):
            p.fill(chunk(f"44,10 {x},60 {x + 12},60", 0), "#F8F0E3")
    p.solid("M8 34Q18 10 46 12T88 46Q78 40 68 42Q58 34 48 37Q38 30 28 34Q18 28 8 34Z", RED, edge=3, inside=stripes)
    p.solid(chunk("62,48 69,46 76,82 68,83", 2), TEAL, edge=1.5, line=3)
    passenger(p, 80, 50, 8.5, "#F0B64E", tone("#F29BA6"))
    p.stroke("M78 76H98L106 84", INK, 10)
    p.stroke("M78 76H98L105 83", BLUE.top, 4.4)
    p.stroke("M88 66L122 34", INK, 4)
    p.stroke("M122 34V88", INK, 1.6, 0.7)
    for x in range(8, 120, 16):
        p.solid(oval(x + 4, 90, 9.6), WOOD, edge=2, line=3.4)
        p.stroke(oval(x + 4, 90, 4), WOOD.shade, 2)
    p.stroke("M6 84H124", "#F4EBDD", 4)
    wash(p, 12, 114, 99)


def galleon(p):
    """The captain keeps a parrot, which keeps the log."""
    foam(p, 96, 148, 88)
    for x, top in ((52, 26), (98, 8), (142, 30)):
        p.stroke(f"M{x} 120V{top}", INK, 7)
        p.stroke(f"M{x} 120V{top + 2}", WOOD.top, 2.6)
        for y, h, w in ((top + 8, 26, 18), (top + 40, 36, 23)):
            p.solid(f"M{x - w} {y}H{x + w}Q{x + w + 11} {y + h * 0.55} {x + w + 2} {y + h}Q{x} {y + h - 8} {x - w + 4} {y + h}Q{x - w + 9} {y + h * 0.55} {x - w} {y}Z",
                    PAPER, edge=3, line=3.5, inside=lambda: p.stroke(f"M{x - 40} {y + h * 0.5}H{x + 44}", RED.top, 5 if h > 30 else 0.1))
        flag(p, x, top - 2, "#E5604D", 13)
    p.stroke("M166 106L188 88", INK, 6)
    hull(p, "M6 88H44L50 110H150L176 102Q172 152 148 152H38Q12 148 6 88Z", tone("#9A6438", 0.45), "#FFD257", 120)
    for x in (60, 82, 104, 126):
        p.solid(box(x, 127, 10, 9, 1), COAL, edge=0, line=2.8)
    p.solid(box(14, 98, 11, 11, 2), Tone(*["#FFD976"] * 4), edge=0, line=2.8)
    p.solid(box(30, 98, 11, 11, 2), Tone(*["#FFD976"] * 4), edge=0, line=2.8)
    wash(p, 26, 170, 151)


def ocean_liner(p):
    """Crosses the sea in five days, and the buffet in three."""
    foam(p, 112, 118, 106)
    for x in (56, 84, 112, 140):
        funnel(p, x, 10, 50, 16, tone("#E07B3E", 0.45), 4, "#2A3044")
    p.solid(box(40, 46, 136, 14, 3), CLEAN, edge=2.5, line=3.5)
    p.solid(box(26, 58, 164, 15, 3), CLEAN, edge=2.5, line=3.5)
    for x in range(34, 186, 10):
        p.fill(oval(x, 66, 2.6), "#2F6BB5")
    for x in range(50, 172, 12):
        p.fill(box(x - 3, 50, 6, 5, 1), "#2F6BB5")
    p.stroke("M30 58V26M196 70V36", INK, 3.5)
    hull(p, "M4 70H194L222 62Q212 122 190 122H30Q8 118 4 70Z", tone("#39415C", 0.3), GOLD.top, 81)
    for x in range(26, 200, 13):
        p.fill(oval(x, 94, 2.6), LIGHT)
    p.fill("M14 108H206L202 116H20Z", "#DD5545")
    wash(p, 20, 208, 121)


def cruise_ship(p):
    """Eleven decks, nine pools, one spoon."""
    foam(p, 116, 134, 110)
    p.solid(chunk("36,12 62,8 60,34 32,34", 4), BLUE, edge=3, line=3.5, inside=lambda: p.stroke("M20 24L70 18", WHITE, 5))
    for i, (x, w) in enumerate(((26, 150), (20, 168), (14, 182))):
        y = 32 + i * 17
        p.solid(box(x, y, w, 19, 4), CLEAN, edge=3, line=3.5)
        for at in range(x + 9, x + w - 8, 11):
            p.fill(box(at, y + 5, 7, 7, 1), LIGHT if (at + i) % 4 == 0 else "#5FAFD6")
    p.stroke("M96 32V12Q112 2 126 12T150 20V32", INK, 11)
    p.stroke("M96 32V12Q112 2 126 12T150 20V32", "#F29BA6", 5)
    hull(p, "M4 82H196L230 68Q220 138 196 138H34Q8 134 4 82Z", CLEAN, "#4492E0", 118)
    for x in (44, 78, 112, 146):
        p.solid(f"M{x} 88H{x + 24}Q{x + 22} 99 {x + 12} 99T{x} 88Z", tone("#F0843E"), edge=1.5, line=3)
    p.stroke("M214 86q-10 12 -24 14", "#F2745C", 5)
    wash(p, 22, 214, 137)


def resort(p):
    """The beach is real. So is the queue for the towels."""
    foam(p, 118, 132, 114)
    p.solid(blob("126,76:0 150,62 190,62 216,76:0"), tone("#F5DFA6", 0.5), edge=3, line=3.5)
    for x, y, s in ((156, 64, 1), (196, 66, 0.8)):
        p.add(f'<g transform="translate({x} {y}) scale({s})">')
        p.stroke("M0 4Q-2 -18 5 -36", INK, 8)
        p.stroke("M0 4Q-2 -18 5 -35", WOOD.top, 3.4)
        for d in ("5,-36:0 -8,-44 -22,-36:0 -8,-35", "5,-36:0 12,-50 28,-48:0 16,-39", "5,-36:0 18,-36 28,-24:0 14,-29", "5,-36:0 -4,-28 -16,-20:0 -8,-31", "5,-36:0 0,-50 -12,-54:0 -4,-44"):
            p.solid(blob(d), LEAF, edge=1.5, line=2.8)
        p.end()
    p.solid("M66 78Q66 40 98 40T130 78Z", GLASS, edge=3.5, inside=lambda: (p.fill(box(60, 68, 80, 14), "#4FB3D9"), p.stroke("M98 36V80M82 42Q74 58 76 80M114 42Q122 58 120 80", "#4E93BE", 2.4)))
    t = tone("#F2A07A", 0.5)
    p.solid(chunk("14,14:6 50,14:6 62,78 14,78", 3), t, edge=3.5)
    for y in range(22, 72, 11):
        p.fill(box(20, y, 32 + (y - 22) * 0.12, 6, 1), LIGHT if y % 2 else "#FFF6D8")
    p.solid(box(8, 74, 212, 12, 4), CLEAN, edge=3, line=3.5)
    hull(p, "M4 84H232Q226 136 200 136H36Q10 136 4 84Z", TEAL, "#F4EBDD", 98)
    for x in range(30, 214, 16):
        p.fill(oval(x, 113, 3.4), LIGHT)
    wash(p, 24, 212, 135)


def floating_city(p):
    """Has applied for a time zone of its own."""
    foam(p, 122, 160, 116)
    glow(p, 122, 74, 112, 74, "#D79BFF", 0.35)
    for x, top, w, t, seed in ((34, 58, 26, TEAL, 0), (176, 50, 28, tone("#F2A07A"), 1), (62, 30, 28, BLUE, 2), (146, 22, 30, tone("#4C8FE0"), 3), (94, 6, 46, PURPLE, 0)):
        p.solid(chunk(f"{x},{top + 10}:5 {x + w},{top}:6 {x + w},116 {x},116", 3), t, edge=3.5, inside=lambda: panes(p, x + 6, top + 18, round((w - 5) / 10), 10, 10, 11, 6, 6, t.shade, seed))
    p.solid(box(56, 84, 128, 8, 3), CLEAN, edge=1.5, line=3)
    for x, r in ((30, 20), (206, 18)):
        p.solid(f"M{x - r} 114a{r} {r} 0 0 1 {2 * r} 0Z", GLASS, edge=3, line=3.5, inside=lambda: p.fill(oval(x, 116, r * 0.8, r * 0.5), LEAF.bottom))
    p.solid(box(4, 108, 236, 13, 5), CLEAN, edge=3, line=3.5)
    hull(p, "M8 119H236Q220 164 186 164H58Q24 164 8 119Z", tone("#4A5580", 0.4), "#57D6E8", 133)
    for x in range(46, 204, 18):
        p.fill(oval(x, 146, 3.6), LIGHT)
    wash(p, 42, 204, 163)


SHIPPING = ((rowing_boat, 112, 74), (sailing_boat, 124, 122), (paddle_steamer, 168, 124), (trawler, 148, 128), (freighter, 204, 118), (sun_clipper, 186, 134))
CRUISES = ((raft, 130, 108), (galleon, 194, 160), (ocean_liner, 226, 130), (cruise_ship, 234, 146), (resort, 236, 144), (floating_city, 244, 172))
