# A module is a folder of sources under src/ that becomes one library, with its tests beside it in tests/.
# Files are found by themselves, so a new class needs no line here.
#
#     module(FOLDER [NEEDS folders...] [TESTS_NEED folders...] [LIBRARIES pkg-config names...])
#
# NEEDS        the modules whose code it uses or whose components its scenes name; what those need comes along, and the
#              engine is always there. ALL: every module.
# TESTS_NEED   further ones for its own tests
#
# A test program builds, links and registers only those, so a half-written file elsewhere does not stop it. A module with a
# Components.cpp defines there the function that is named after its folder: for minigames/sport/stack_jump,
# `void RegisterMinigamesSportStackJump()`. Those of clubs and games are run by `Class::RegisterApart`.
# A folder may hold other modules, or nothing yet.

function(use_packages target)
    foreach(package ${ARGN})
        if(NOT TARGET PkgConfig::${package})
            pkg_check_modules(${package} REQUIRED IMPORTED_TARGET GLOBAL ${package})
            # Some ask for -pthread, which the precompiled headers were made without.
            get_property(options TARGET PkgConfig::${package} PROPERTY INTERFACE_COMPILE_OPTIONS)
            list(REMOVE_ITEM options -pthread)
            set_property(TARGET PkgConfig::${package} PROPERTY INTERFACE_COMPILE_OPTIONS ${options})
        endif()
        target_link_libraries(${target} PUBLIC PkgConfig::${package})
    endforeach()
endfunction()

function(module folder)
    cmake_parse_arguments(ARG "" "" "NEEDS;TESTS_NEED;LIBRARIES" ${ARGN})
    set_property(GLOBAL APPEND PROPERTY MODULES ${folder})
    set_property(GLOBAL PROPERTY NEEDS_${folder} ${ARG_NEEDS})
    set_property(GLOBAL PROPERTY PACKAGES_${folder} ${ARG_LIBRARIES})
    tests(${folder} NEEDS ${folder} ${ARG_TESTS_NEED})
endfunction()

# tests(FOLDER [NEEDS folders...]): all in tests/FOLDER is one program, test_FOLDER. Modules call this themselves; a folder
# of tests that belongs to none needs its own line.
function(tests folder)
    cmake_parse_arguments(ARG "" "" "NEEDS" ${ARGN})
    set_property(GLOBAL APPEND PROPERTY TEST_FOLDERS ${folder})
    set_property(GLOBAL PROPERTY TESTS_NEED_${folder} ${ARG_NEEDS})
endfunction()

# test_aid(NAME [WITH folder]): tests/NAME.cpp, for all test programs that have that module.
function(test_aid name)
    if(NOT HOME STREQUAL desktop)
        return()
    endif()
    cmake_parse_arguments(ARG "" "WITH" "" ${ARGN})
    add_library(aid_${name} STATIC ${PROJECT_SOURCE_DIR}/tests/${name}.cpp)
    test_setup(test_headers aid_${name})
    set_property(GLOBAL APPEND PROPERTY AIDS_WITH_${ARG_WITH} aid_${name})
endfunction()

# program(name files): it has all modules.
function(program name files)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/${files})
    add_executable(${name} ${sources})
    common_setup(${name})
    set_property(GLOBAL APPEND PROPERTY PROGRAMS ${name})
endfunction()

function(benchmarks folder)
    program(benchmarks ${folder}/*.cpp)
    target_link_libraries(benchmarks PRIVATE benchmark::benchmark_main)
endfunction()

# ---- once all lines have been read ----

# The sources in ROOT/FOLDER, without those of `folders` that lie within it.
function(own_sources result root folder folders)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/${root}/${folder}/*.cpp)
    list(FILTER sources EXCLUDE REGEX "/Main.cpp$") # a program's own
    if(folder STREQUAL engine/home)
        list(FILTER sources INCLUDE REGEX "/(${HOME}|${root}/${folder})/[^/]*$") # of one home alone
    endif()
    list(FILTER folders INCLUDE REGEX "^${folder}/")
    foreach(inner ${folders})
        list(FILTER sources EXCLUDE REGEX "/${root}/${inner}/")
    endforeach()
    set(${result} ${sources} PARENT_SCOPE)
endfunction()

# These modules with all that they need, in the order of their lines.
function(with_needs result)
    get_property(all GLOBAL PROPERTY MODULES)
    set(open ${ARGN})
    set(found "")
    while(open)
        list(POP_FRONT open folder)
        if(folder STREQUAL ALL)
            set(found ${all})
        elseif(NOT folder IN_LIST all)
            message(FATAL_ERROR "There is no module \"${folder}\".")
        elseif(NOT folder IN_LIST found)
            list(APPEND found ${folder})
            get_property(needs GLOBAL PROPERTY NEEDS_${folder})
            list(APPEND open ${needs})
        endif()
    endwhile()
    set(ordered "")
    foreach(folder ${all})
        if(folder IN_LIST found OR folder MATCHES "^engine/")
            list(APPEND ordered ${folder})
        endif()
    endforeach()
    set(${result} ${ordered} PARENT_SCOPE)
endfunction()

# clubs/sport_water gives RegisterClubsSportWater.
function(register_function result folder)
    string(REGEX MATCHALL "[a-z0-9]+" words ${folder})
    set(name Register)
    foreach(word ${words})
        string(SUBSTRING ${word} 0 1 first)
        string(SUBSTRING ${word} 1 -1 rest)
        string(TOUPPER ${first} first)
        string(APPEND name ${first}${rest})
    endforeach()
    set(${result} ${name} PARENT_SCOPE)
endfunction()

# Links the modules (lld finds what is needed whatever the order) and writes the RegisterGame that goes with them.
function(link_modules target)
    foreach(folder ${ARGN})
        string(REPLACE "/" "_" name ${folder})
        if(TARGET ${name})
            target_link_libraries(${target} PRIVATE ${name})
        endif()
        file(GLOB list CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/src/${folder}/Components.cpp)
        if(list AND NOT folder MATCHES "^engine/")
            register_function(register ${folder})
            string(APPEND declarations "void ${register}();\n")
            if(folder MATCHES "^(clubs|minigames)/")
                string(APPEND calls "    Engine::Class::RegisterApart(${register});\n")
            else()
                string(APPEND calls "    ${register}();\n")
            endif()
        endif()
    endforeach()
    set(file ${CMAKE_BINARY_DIR}/modules/${target}.cpp)
    configure_file(${PROJECT_SOURCE_DIR}/cmake/Modules.cpp.in ${file} @ONLY)
    target_sources(${target} PRIVATE ${file})
endfunction()

function(add_modules)
    get_property(folders GLOBAL PROPERTY MODULES)
    foreach(folder ${folders})
        own_sources(sources src ${folder} "${folders}")
        if(sources)
            string(REPLACE "/" "_" name ${folder})
            add_library(${name} STATIC ${sources})
            common_setup(${name})
            get_property(packages GLOBAL PROPERTY PACKAGES_${folder})
            use_packages(${name} ${packages})
        endif()
    endforeach()
    get_property(programs GLOBAL PROPERTY PROGRAMS)
    foreach(program ${programs})
        link_modules(${program} ${folders})
    endforeach()
endfunction()

function(add_tests)
    if(NOT HOME STREQUAL desktop)
        return()
    endif()
    get_property(folders GLOBAL PROPERTY TEST_FOLDERS)
    foreach(folder ${folders})
        own_sources(sources tests ${folder} "${folders}")
        if(NOT sources)
            continue()
        endif()
        string(REPLACE "/" "_" name test/${folder})
        add_executable(${name} ${sources})
        test_setup(quick_test_headers ${name})
        target_compile_options(${name} PRIVATE -O0)
        target_link_libraries(${name} PRIVATE GTest::gtest_main)
        get_property(needs GLOBAL PROPERTY TESTS_NEED_${folder})
        with_needs(modules ${needs})
        link_modules(${name} ${modules})
        foreach(with "" ${modules})
            get_property(aids GLOBAL PROPERTY AIDS_WITH_${with})
            target_link_libraries(${name} PRIVATE ${aids})
        endforeach()
        add_test(NAME ${folder} COMMAND ${name} WORKING_DIRECTORY ${PROJECT_SOURCE_DIR})
    endforeach()
endfunction()

cmake_language(DEFER CALL add_modules)
cmake_language(DEFER CALL add_tests)
