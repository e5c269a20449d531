# What tools/monkey runs: a player without sense, in the tests' harness.
add_executable(monkey EXCLUDE_FROM_ALL tools/monkeys/main.cpp tools/monkeys/Monkey.cpp tests/GameHarness.cpp)
target_include_directories(monkey PRIVATE .)
target_compile_definitions(monkey PRIVATE PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")
target_link_libraries(monkey PRIVATE ${PARTS})
add_dependencies(monkey art)
set_target_properties(monkey PROPERTIES UNITY_BUILD OFF)
