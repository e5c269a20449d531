file(GLOB BENCH_SOURCES CONFIGURE_DEPENDS tools/benchmarks/*.cpp)
add_playing_tool(bench ${BENCH_SOURCES} ${PLAYER})
