# What tools/drive runs: the tests' harness in a person's hands.
add_executable(driver EXCLUDE_FROM_ALL tools/driver/main.cpp tests/GameHarness.cpp)
target_include_directories(driver PRIVATE .)
target_compile_definitions(driver PRIVATE PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")
target_link_libraries(driver PRIVATE ${PARTS})
add_dependencies(driver art)
set_target_properties(driver PROPERTIES UNITY_BUILD OFF)  # its commands have names that others use too
