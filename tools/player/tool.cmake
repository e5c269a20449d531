# What tools/playthrough runs.
add_playing_tool(playthrough tools/player/main.cpp tools/player/Worth.cpp tools/player/Crowd.cpp ${PLAYER})
