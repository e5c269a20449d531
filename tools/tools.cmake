# Each tool describes itself in a file of its own.
file(GLOB TOOL_FILES CONFIGURE_DEPENDS tools/*/tool.cmake)
foreach(TOOL ${TOOL_FILES})
    include(${TOOL})
endforeach()
