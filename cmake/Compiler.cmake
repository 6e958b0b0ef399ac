# How everything is compiled: flags, sanitizers, the precompiled engine header and the compiler cache.

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)

add_library(build_flags INTERFACE)
target_include_directories(build_flags INTERFACE ${PROJECT_SOURCE_DIR}/src)
target_compile_options(build_flags INTERFACE
    -Wall -Wextra -Werror -Wno-unused-parameter -Wno-missing-field-initializers -Wno-deprecated-declarations
    # Messages and debuggers name files from the project folder on, wherever it lies. The debug preset also says where, since
    # editors set breakpoints by whole paths.
    -fdebug-compilation-dir=. $<$<CONFIG:Debug>:-fdebug-compilation-dir=${PROJECT_SOURCE_DIR}>
    -ffile-prefix-map=${PROJECT_SOURCE_DIR}/= -ffile-prefix-map=../../=)
if(HOME STREQUAL desktop)
    # A start loads no library that nothing calls, and reads a short table of addresses to adjust.
    target_link_options(build_flags INTERFACE -fuse-ld=lld LINKER:--as-needed LINKER:-z,pack-relative-relocs)
endif()

option(SANITIZE "address and undefined-behaviour sanitizers" OFF)
if(SANITIZE)
    target_compile_options(build_flags INTERFACE
        -fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
    target_link_options(build_flags INTERFACE -fsanitize=address,undefined)
    add_library(sanitizer_options OBJECT ${PROJECT_SOURCE_DIR}/cmake/SanitizerOptions.cpp)
endif()

# One cache serves all build folders and clones: it compares paths from the project folder on, and knows the
# precompiled header by the checksum that compile-headers writes.
set(CMAKE_CXX_COMPILER_LAUNCHER env
    CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
    CCACHE_SLOPPINESS=pch_defines,time_macros ccache)
# Where the folder has a space in its name, ccache tells Ninja whole paths, of whoever has compiled a file first. So such a folder
# has its part of the cache to itself, and compile-headers shortens the paths.
if(PROJECT_SOURCE_DIR MATCHES " ")
    list(PREPEND CMAKE_CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/compile-headers env CCACHE_NAMESPACE=${PROJECT_SOURCE_DIR})
endif()
set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -include <PCH_HEADER>)   # ccache leaves CMake's own way of saying it alone

file(WRITE ${CMAKE_BINARY_DIR}/pch.cpp "")
function(precompiled target)
    add_library(${target} OBJECT ${CMAKE_BINARY_DIR}/pch.cpp)
    target_link_libraries(${target} PRIVATE build_flags)
    target_compile_options(${target} PRIVATE -Xclang -fno-pch-timestamp)
    target_precompile_headers(${target} PRIVATE ${ARGN})
    set_target_properties(${target} PROPERTIES CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/compile-headers)
endfunction()
precompiled(engine_headers ${PROJECT_SOURCE_DIR}/src/engine/Engine.h)
if(HOME STREQUAL desktop)
    precompiled(test_headers ${PROJECT_SOURCE_DIR}/src/engine/Engine.h <gmock/gmock.h>)
    target_link_libraries(test_headers PRIVATE GTest::gmock)
    # The tests themselves only call what is optimized. Without that they compile in half the time.
    precompiled(quick_test_headers ${PROJECT_SOURCE_DIR}/src/engine/Engine.h <gmock/gmock.h>)
    target_link_libraries(quick_test_headers PRIVATE GTest::gmock)
    target_compile_options(quick_test_headers PRIVATE -O0)
endif()

function(setup_with headers target)
    target_link_libraries(${target} PUBLIC build_flags Threads::Threads)
    target_compile_options(${target} PRIVATE -Xclang -fno-pch-timestamp)
    target_precompile_headers(${target} REUSE_FROM ${headers})
    get_target_property(type ${target} TYPE)
    if(SANITIZE AND type STREQUAL EXECUTABLE)
        target_link_libraries(${target} PRIVATE sanitizer_options)
    endif()
endfunction()

function(common_setup target)
    setup_with(engine_headers ${target})
endfunction()

function(test_setup headers target)
    setup_with(${headers} ${target})
    target_include_directories(${target} PRIVATE ${PROJECT_SOURCE_DIR}/tests)
    target_link_libraries(${target} PRIVATE GTest::gmock)
endfunction()
