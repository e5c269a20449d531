# What tools/monkey runs: a player without sense.
add_playing_tool(monkey tools/monkeys/main.cpp tools/monkeys/Monkey.cpp)
