# What CMake must know to build for browsers, be it the game or a library: clang compiles, and emscripten links. em++ would
# compile, too, but it takes a second more for each file, and that of Debian 12 knows no clang later than 14.

set(CMAKE_SYSTEM_NAME Generic)
set(CMAKE_SYSTEM_PROCESSOR wasm32)
set(UNIX ON)
set(EMSCRIPTEN ON) # what libraries ask for
set(CMAKE_TRY_COMPILE_TARGET_TYPE STATIC_LIBRARY) # a link takes seconds, and some libraries would try a hundred

set(CMAKE_C_COMPILER clang-19)
set(CMAKE_CXX_COMPILER clang++-19)
find_program(CMAKE_AR llvm-ar-19)
find_program(CMAKE_RANLIB llvm-ranlib-19)

set(emscripten "${CMAKE_COMMAND} -E env EM_LLVM_ROOT=/usr/lib/llvm-19/bin EM_LLVM_ADD_VERSION= EM_CLANG_ADD_VERSION= \
EMCC_SKIP_SANITY_CHECK=1 NODE_PATH=/usr/share/nodejs")
set(exceptions "-fwasm-exceptions -sSUPPORT_LONGJMP=wasm") # the same for all that goes into one program
if(NOT BROWSER_FLAGS)
    separate_arguments(ask UNIX_COMMAND "${emscripten} /usr/bin/emcc ${exceptions} --cflags")
    execute_process(COMMAND ${ask} OUTPUT_VARIABLE flags OUTPUT_STRIP_TRAILING_WHITESPACE COMMAND_ERROR_IS_FATAL ANY)
    set(BROWSER_FLAGS "${flags}" CACHE INTERNAL "what emcc tells clang")
endif()
set(CMAKE_C_FLAGS_INIT "${BROWSER_FLAGS}")
set(CMAKE_ASM_FLAGS_INIT "${BROWSER_FLAGS}")
set(CMAKE_CXX_FLAGS_INIT "${BROWSER_FLAGS} -nostdinc++ -isystem \"${BROWSER_LIBRARIES}/include/c++/v1\"")
set(CMAKE_CXX_LINK_EXECUTABLE "${emscripten} /usr/bin/em++ ${exceptions} -nostdlib++ <LINK_FLAGS> <OBJECTS> -o <TARGET> <LINK_LIBRARIES>")
set(CMAKE_CXX_STANDARD_LIBRARIES_INIT
    "\"${BROWSER_LIBRARIES}/lib/libc++.a\" \"${BROWSER_LIBRARIES}/lib/libc++abi.a\" \"${BROWSER_LIBRARIES}/lib/libunwind.a\"")

# Nothing of the desktop's is found, only what tools/web/libraries has built.
set(CMAKE_FIND_ROOT_PATH ${BROWSER_LIBRARIES})
foreach(kind LIBRARY INCLUDE PACKAGE)
    set(CMAKE_FIND_ROOT_PATH_MODE_${kind} ONLY)
endforeach()
set(ENV{PKG_CONFIG_LIBDIR} ${BROWSER_LIBRARIES}/lib/pkgconfig)
set(ENV{PKG_CONFIG_SYSROOT_DIR} ${BROWSER_LIBRARIES}) # their paths begin there
set(ENV{PKG_CONFIG_PATH} "")

list(APPEND CMAKE_TRY_COMPILE_PLATFORM_VARIABLES BROWSER_LIBRARIES BROWSER_FLAGS)
