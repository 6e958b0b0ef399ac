# Tests that run the real program: on a desktop, or as a page in a real browser. Each scene is one of its own, so that they run
# side by side.

if(HOME STREQUAL desktop)
    add_test(NAME program/options COMMAND ${PROJECT_SOURCE_DIR}/tests/program/options $<TARGET_FILE:fourclubs>)
    set(scene_test ${PROJECT_SOURCE_DIR}/tests/program/scene $<TARGET_FILE:fourclubs>)
else()
    set(tests ${PROJECT_SOURCE_DIR}/tests/web)
    file(GLOB web_tests CONFIGURE_DEPENDS ${tests}/[a-z]*.mjs)
    list(REMOVE_ITEM web_tests ${tests}/scene.mjs)
    foreach(file ${web_tests})
        cmake_path(GET file STEM name)
        add_test(NAME ${name} COMMAND node ${file})
    endforeach()
    set_tests_properties(afternoon PROPERTIES COST 100) # s; it begins first
    set(scene_test node ${tests}/scene.mjs)
endif()

file(GLOB scene_files CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/content/scenes/*.json)
list(FILTER scene_files EXCLUDE REGEX "/VideoPlayer.json$") # needs a video to be asked for; ShowroomVideo leads there
foreach(file ${scene_files})
    cmake_path(GET file STEM scene)
    add_test(NAME scenes/${scene} COMMAND ${scene_test} ${scene})
endforeach()
