# What tools/playthrough runs.
add_playing_tool(playthrough tools/player/main.cpp tools/player/Crowd.cpp tools/player/Goals.cpp
                 tools/player/JournalPicture.cpp tools/player/Worth.cpp ${PLAYER})
