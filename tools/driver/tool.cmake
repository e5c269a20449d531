# What tools/drive runs: the tests' harness in a person's hands.
add_playing_tool(driver tools/driver/main.cpp)
