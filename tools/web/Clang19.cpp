// What clang 19 calls, and the emscripten of Debian 12, made for clang 14, knows by other names.
#include <emscripten/version.h>

#if __EMSCRIPTEN_major__ == 3 && __EMSCRIPTEN_minor__ == 1 && __EMSCRIPTEN_tiny__ < 60

/// What a jmp_buf holds.
struct Jump {
    void* call;
    std::uint32_t label;
    struct {
        Jump* jump;
        int value;
    } thrown;
};

extern "C" {

int __main_argc_argv(int, char**); // a main that takes options
int CallMain(int count, char** options) __asm__("main");
int CallMain(int count, char** options) { return __main_argc_argv(count, options); }

void __wasm_setjmp(Jump* jump, std::uint32_t label, void* call) {
    jump->call = call;
    jump->label = label;
}

std::uint32_t __wasm_setjmp_test(Jump* jump, void* call) { return jump->call == call ? jump->label : 0; }

void __wasm_longjmp(Jump* jump, int value) {
    jump->thrown = {jump, value ? value : 1};
    __builtin_wasm_throw(1, &jump->thrown); // 1 stands for longjmp
}
}

#endif
