# What tools/monkey runs: a player without sense, and one with it who helps out.
add_playing_tool(monkey tools/monkeys/main.cpp tools/monkeys/Monkey.cpp ${PLAYER})
