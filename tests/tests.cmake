# Every *Test.cpp below tests/ is part of the one test program.
find_package(GTest REQUIRED)

file(GLOB_RECURSE TEST_SOURCES CONFIGURE_DEPENDS tests/*.cpp)
list(REMOVE_ITEM TEST_SOURCES ${GALLERY_SOURCES})
if(TEST_SOURCES)
    pkg_check_modules(HTTPLIB REQUIRED IMPORTED_TARGET cpp-httplib)
    pkg_check_modules(XCB REQUIRED IMPORTED_TARGET xcb)
    add_executable(tests EXCLUDE_FROM_ALL ${TEST_SOURCES} ${CMAKE_SOURCE_DIR}/tools/server/StoreServer.cpp)
    compile_in_batches(tests 4)
    # What is watched is the game: the tests' own code need only compile quickly.
    target_compile_options(tests PRIVATE -O0 -fno-sanitize=undefined)
    target_include_directories(tests PRIVATE .)
    target_compile_definitions(tests PRIVATE PROJECT_FOLDER="${CMAKE_SOURCE_DIR}" BUILD_FOLDER="${CMAKE_BINARY_DIR}")
    target_link_libraries(tests PRIVATE ${PARTS} GTest::gmock_main PkgConfig::HTTPLIB PkgConfig::XCB)
    # The game itself and its tools must at least build whenever the tests pass.
    add_dependencies(tests art game driver playthrough)
    target_precompile_headers(tests PRIVATE <gmock/gmock.h> <gtest/gtest.h> <string> <vector> <map> <functional> <fmt/format.h>)
endif()
