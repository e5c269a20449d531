file(GLOB BENCH_SOURCES CONFIGURE_DEPENDS tools/benchmarks/*.cpp)
add_executable(bench EXCLUDE_FROM_ALL ${BENCH_SOURCES} tests/GameHarness.cpp
    tools/player/Player.cpp tools/player/Journal.cpp)
# One by one: ./check doesn't build them, and so would not notice names that clash in a batch.
set_target_properties(bench PROPERTIES UNITY_BUILD OFF)
target_include_directories(bench PRIVATE .)
target_compile_definitions(bench PRIVATE PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")
target_link_libraries(bench PRIVATE ${PARTS})
add_dependencies(bench art)
