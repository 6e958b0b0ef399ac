#include "game/Program.h"

int main(int count, char** arguments) {
    try {
        Options options = Options::Parse(count, arguments);
        if (!options.help) return Program::Run(std::move(options));
        std::fputs(Options::Help().c_str(), stdout);
        return 0;
    } catch (const std::invalid_argument& wrong) {
        std::fprintf(stderr, "%s\n", wrong.what());
        return 2;
    }
}
