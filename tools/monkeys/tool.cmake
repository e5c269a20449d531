# What tools/monkey runs: a player without sense, and one with it who helps out.
add_playing_tool(monkey tools/monkeys/main.cpp tools/monkeys/Monkey.cpp tools/monkeys/MonkeyMishaps.cpp
                 tools/monkeys/MonkeyPurse.cpp tools/monkeys/CloudProcess.cpp tools/monkeys/Newcomer.cpp tools/player/Crowd.cpp
                 tests/core/save/DiskSteps.cpp ${PLAYER})
target_compile_definitions(monkey PRIVATE BUILD_FOLDER="${CMAKE_BINARY_DIR}")
add_dependencies(monkey cloud)
