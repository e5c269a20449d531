# A tool that plays the game by the tests' harness.
function(add_playing_tool NAME)
    add_executable(${NAME} EXCLUDE_FROM_ALL ${ARGN} tests/GameHarness.cpp)
    # One by one: several have names that others use too.
    set_target_properties(${NAME} PROPERTIES UNITY_BUILD OFF)
    target_include_directories(${NAME} PRIVATE .)
    target_compile_definitions(${NAME} PRIVATE PROJECT_FOLDER="${CMAKE_SOURCE_DIR}")
    target_link_libraries(${NAME} PRIVATE ${PARTS})
    add_dependencies(${NAME} art)
endfunction()

# The player made of code, who also gives tools/bench a game to measure.
set(PLAYER tools/player/Player.cpp tools/player/PlayerChores.cpp tools/player/PlayerEvents.cpp
    tools/player/PlayerFriends.cpp tools/player/Journal.cpp tests/tasks/tutorial/FollowFinger.cpp)

# Each tool describes itself in a file of its own.
file(GLOB TOOL_FILES CONFIGURE_DEPENDS tools/*/tool.cmake)
foreach(TOOL ${TOOL_FILES})
    include(${TOOL})
endforeach()
