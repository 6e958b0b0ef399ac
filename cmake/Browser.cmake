# The game as a page: build/web/site holds plain files that any web server can hand out. See tools/web, too.

set(home ${PROJECT_SOURCE_DIR}/src/engine/home/browser)
set(program ${CMAKE_BINARY_DIR}/program)

target_include_directories(build_flags INTERFACE ${home}/std)

target_sources(fourclubs PRIVATE ${PROJECT_SOURCE_DIR}/tools/web/Clang19.cpp)
set_target_properties(fourclubs PROPERTIES RUNTIME_OUTPUT_DIRECTORY ${program} SUFFIX .js)
target_link_options(fourclubs PRIVATE -O2 -sTOTAL_STACK=2MB -sFORCE_FILESYSTEM
    # What the page's scripts call.
    -sEXPORTED_FUNCTIONS=_main,_malloc,_free -sEXPORTED_RUNTIME_METHODS=FS,ENV,allocateUTF8
    # Older iPhones refuse a page that might take 2 GB.
    -sINITIAL_MEMORY=64MB -sALLOW_MEMORY_GROWTH -sMAXIMUM_MEMORY=1GB
    -Wl,-u,PlaceOf) # which only tests call

# With the content of the fast build: see tools/build.
file(GLOB_RECURSE parts CONFIGURE_DEPENDS ${home}/page/* ${PROJECT_SOURCE_DIR}/tools/web/* ${PROJECT_SOURCE_DIR}/content/*
    ${PROJECT_SOURCE_DIR}/build/content/*)
add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/site/index.html VERBATIM
    DEPENDS fourclubs ${parts} ${PROJECT_SOURCE_DIR}/package.json
    COMMAND ${PROJECT_SOURCE_DIR}/tools/web/site ${program} ${CMAKE_BINARY_DIR}/site)
add_custom_target(site ALL DEPENDS ${CMAKE_BINARY_DIR}/site/index.html)
