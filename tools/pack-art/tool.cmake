# Turns the drawings below assets/art, and those of the tests, into pictures that the game reads; and puts the fonts beside them.
pkg_check_modules(RSVG REQUIRED IMPORTED_TARGET librsvg-2.0)
add_executable(pack-art tools/pack-art/main.cpp tools/pack-art/Drawing.cpp)
target_link_libraries(pack-art PRIVATE PkgConfig::LIBS PkgConfig::RSVG Threads::Threads)
# The drawing library keeps memory until the end, which isn't ours to mend.
target_compile_options(pack-art PRIVATE -fno-sanitize=all)
target_link_options(pack-art PRIVATE -fno-sanitize=all)

# Packs the drawings below `ROOT` into assets/atlas/NAME of the build folder. The tool says itself what it has read, so
# new, changed and deleted drawings start it again.
function(pack_art NAME ROOT)
    set(OUT ${CMAKE_BINARY_DIR}/assets/atlas/${NAME})
    set(WATCHED ${CMAKE_BINARY_DIR}/${NAME}-art.d)
    add_custom_command(OUTPUT ${OUT}/index.txt
        COMMAND pack-art ${ROOT} ${OUT} ${WATCHED}
        DEPENDS pack-art DEPFILE ${WATCHED}
        COMMENT "Packing the pictures of ${ROOT}" VERBATIM)
    add_custom_target(${NAME}-art ALL DEPENDS ${OUT}/index.txt)
    add_dependencies(art ${NAME}-art)
endfunction()

add_custom_target(art)
pack_art(game ${CMAKE_SOURCE_DIR}/assets/art)
pack_art(tests ${CMAKE_SOURCE_DIR}/tests/assets/art)

# The game's font: Latin letters first, then the faces that help out with Japanese and Korean, each with its licence.
function(copy_font NAME PACKAGE FILE)
    if(NOT EXISTS /usr/share/fonts/${FILE})
        message(FATAL_ERROR "A font is missing: install the package ${PACKAGE}")
    endif()
    cmake_path(GET FILE EXTENSION LAST_ONLY ENDING)
    configure_file(/usr/share/fonts/${FILE} ${CMAKE_BINARY_DIR}/assets/fonts/main/${NAME}${ENDING} COPYONLY)
    configure_file(/usr/share/doc/${PACKAGE}/copyright ${CMAKE_BINARY_DIR}/assets/fonts/main/${NAME}.txt COPYONLY)
endfunction()

copy_font(1-latin fonts-dosis opentype/dosis/Dosis-ExtraBold.otf)
copy_font(2-japanese fonts-rocknroll truetype/rocknroll/RocknRollOne-Regular.ttf)
copy_font(3-korean fonts-woowa-bm truetype/woowa-bm/BMJUA_ttf.ttf)
