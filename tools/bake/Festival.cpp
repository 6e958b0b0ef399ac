#include "Festival.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

using Engine::Text;

namespace Bake {

constexpr const char* heap = "1000000"; // cells; the usual ten times as many take a second to set up
// What it is told to answer after an order that went well, and after each order.
constexpr std::string_view good = "<good>", over = "<over>";

namespace {

/// As a string of Scheme, whatever it holds.
std::string Quoted(std::string_view text) {
    std::string quoted = "\"";
    for (const char letter : text) {
        if (letter == '"' || letter == '\\') quoted += '\\';
        quoted += letter;
    }
    return quoted + '"';
}

} // namespace

Sound Festival::Speak(std::string_view text) try {
    if (!process) Start();
    const WorkFolder work;
    const std::string spoken = work.path / "spoken.wav";
    Order(Text("(utt.save.wave (SynthText ", Quoted(text), ") ", Quoted(spoken), " 'riff)"));
    return ReadSound(spoken);
} catch (const std::exception&) {
    Stop();
    throw;
}

void Festival::Start() {
    int ends[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends))
        throw std::runtime_error("there is no line to festival");
    line = ends[0];
    process = Spawn({"festival", "--heap", heap, "--pipe"}, ends[1]);
    close(ends[1]);
    if (!process) throw std::runtime_error("festival cannot be started; is it installed?");
    Order(Text("(voice_", voice, ")"));
}

void Festival::Stop() {
    if (line >= 0) close(line); // it ends with its input
    if (process) waitpid(process, nullptr, 0);
    process = 0;
    line = -1;
}

void Festival::Order(const std::string& order) {
    const std::string all = Text("(begin ", order, " (format t ", Quoted(good), "))\n(begin (format t ",
                                 Quoted(over), ") (fflush nil))\n");
    send(line, all.data(), all.size(), MSG_NOSIGNAL);
    std::string answer;
    for (char letter; !answer.ends_with(over) && read(line, &letter, 1) == 1;) answer += letter;
    if (!answer.ends_with(Text(good, over)))
        throw std::runtime_error(Text("festival failed: ", answer.substr(0, answer.find(over))));
}

} // namespace Bake
