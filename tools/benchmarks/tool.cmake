file(GLOB BENCH_SOURCES CONFIGURE_DEPENDS tools/benchmarks/*.cpp)
add_executable(bench EXCLUDE_FROM_ALL ${BENCH_SOURCES})
target_link_libraries(bench PRIVATE ${PARTS})
add_dependencies(bench art)
