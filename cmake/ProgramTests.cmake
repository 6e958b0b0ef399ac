# Tests that run the real program. Each scene is one of its own, so that they run side by side.

file(GLOB scene_files CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/content/scenes/*.json)
list(FILTER scene_files EXCLUDE REGEX "/VideoPlayer.json$") # needs a video to be asked for; ShowroomVideo leads there
foreach(file ${scene_files})
    cmake_path(GET file STEM scene)
    add_test(NAME scenes/${scene} COMMAND ${PROJECT_SOURCE_DIR}/tests/program/scene $<TARGET_FILE:fourclubs> ${scene})
endforeach()

add_test(NAME program/options COMMAND ${PROJECT_SOURCE_DIR}/tests/program/options $<TARGET_FILE:fourclubs>)
