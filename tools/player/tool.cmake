# What tools/playthrough runs: a player made of code, in the tests' harness.
add_executable(playthrough EXCLUDE_FROM_ALL tools/player/main.cpp tools/player/Player.cpp
    tools/player/Journal.cpp tools/player/Worth.cpp tests/GameHarness.cpp)
target_include_directories(playthrough PRIVATE .)
target_compile_definitions(playthrough PRIVATE PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")
target_link_libraries(playthrough PRIVATE ${PARTS})
add_dependencies(playthrough art)
set_target_properties(playthrough PROPERTIES UNITY_BUILD OFF)
