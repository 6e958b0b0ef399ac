# tools/bake and what it makes: build/content, which all build folders share.

file(GLOB bake_sources CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/tools/bake/*.cpp)
list(FILTER bake_sources EXCLUDE REGEX "/Main.cpp$")
# The one file of the drawing module, not all of it: art shall bake while the game is being worked on.
add_library(bake_parts STATIC ${bake_sources} ${PROJECT_SOURCE_DIR}/src/engine/draw/PicturePack.cpp
    ${PROJECT_SOURCE_DIR}/src/engine/home/desktop/PackFile.cpp)
common_setup(bake_parts)
# Not in the debug preset, whose precompiled header fits no optimized code.
target_compile_options(bake_parts PRIVATE $<$<NOT:$<CONFIG:Debug>>:-O2>)
# Only for "quoted" names: the standard library has a <format>, as this folder has.
target_compile_options(bake_parts PUBLIC -iquote${PROJECT_SOURCE_DIR}/tools)
use_packages(bake_parts librsvg-2.0 cairo fontconfig sndfile pugixml)
target_link_libraries(bake_parts PUBLIC engine_skeleton engine_data engine_maths)

add_executable(bake ${PROJECT_SOURCE_DIR}/tools/bake/Main.cpp)
common_setup(bake)
target_link_libraries(bake PRIVATE bake_parts)

file(GLOB bake_tests CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/tests/tools/bake/*.cpp)
add_executable(test_bake ${bake_tests})
common_setup(test_bake)
target_include_directories(test_bake PRIVATE ${PROJECT_SOURCE_DIR}/tests)
target_link_libraries(test_bake PRIVATE bake_parts GTest::gmock aid_Main)
add_test(NAME tools/bake COMMAND test_bake)

# Under the sanitizers baking takes minutes, so there the content comes from the fast build: see tools/build.
if(NOT SANITIZE)
    add_custom_target(content ALL
        COMMAND bake --out ${CMAKE_BINARY_DIR}/../content
        WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} VERBATIM)
    if(TARGET fourclubs)
        add_dependencies(fourclubs content)
    endif()
endif()
