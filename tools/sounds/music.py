"""The list of the game's music. All of it is in C major or A minor, so any piece may follow another."""

# Name of the file: (what makes its two channels, whether it is a loop).
MUSIC = {}


def music(name, loop=True):
    def remember(make):
        MUSIC[name] = (make, loop)
        return make
    return remember
