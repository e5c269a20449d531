MUSIC = {}
