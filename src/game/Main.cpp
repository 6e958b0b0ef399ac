#include "game/Program.h"

int main(int count, char** arguments) {
    try {
        return Program(Options::Parse(count, arguments)).Run();
    } catch (const std::invalid_argument& wrong) {
        std::fprintf(stderr, "%s\n", wrong.what());
        return 2;
    }
}
