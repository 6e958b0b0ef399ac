#include "game/Options.h"

#include <charconv>
#include <fstream>
#include <sstream>

using Engine::Text;

namespace {

template <class T> T Number(std::string_view text, std::string_view option) {
    T number{};
    auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (problem != std::errc() || end != text.data() + text.size())
        throw std::invalid_argument(Text(option, " needs a number, not \"", text, "\""));
    return number;
}

std::vector<Options::Touch> ReadTouches(const std::string& file) {
    using Kind = Options::Touch::Kind;
    std::ifstream in(file);
    if (!in) throw std::invalid_argument(Text("no file \"", file, "\" for --touch"));
    std::vector<Options::Touch> touches;
    std::string line;
    for (int number = 1; std::getline(in, line); ++number) {
        if (line.find_first_not_of(" \t\r") == line.npos || line[0] == '#') continue;
        std::istringstream words(line);
        Options::Touch touch{};
        std::string kind;
        words >> touch.time >> touch.finger >> kind >> touch.place.x >> touch.place.y;
        touch.kind = kind == "down" ? Kind::Down : kind == "up" ? Kind::Up : Kind::Move;
        if (!words || (touch.kind == Kind::Move && kind != "move"))
            throw std::invalid_argument(
                Text(file, ":", number, ": expected \"time finger down|move|up x y\""));
        touches.push_back(touch);
    }
    std::stable_sort(touches.begin(), touches.end(),
                     [](const auto& a, const auto& b) { return a.time < b.time; });
    return touches;
}

} // namespace

const char* Options::Help() {
    return "./play [options]\n"
           "  --scene NAME          open this scene first\n"
           "  --character NAME --club NAME --entrance NAME\n"
           "                        whom a mini-game opened by itself is played with, and from where\n"
           "  --offscreen           draw without a display, play sound into nothing\n"
           "  --size WxH            window size, 1280x720 if not said\n"
           "  --seconds N           end after N seconds, run as fast as the machine allows\n"
           "  --seed N              seed chance\n"
           "  --store FILE          the preference store to use\n"
           "  --touch FILE          play touches, a line each: time finger down|move|up x y\n"
           "  --picture T=FILE      write the screen as PNG at time T; can be given often\n"
           "  --play-alone          tap and drag at random\n"
           "  --log                 also write ordinary messages, and each sound that starts\n"
           "  --stats               print one line of JSON with times and counts at the end\n";
}

Options Options::Parse(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; ++i) {
        std::string name = arguments[i];
        auto value = [&]() -> std::string {
            if (++i >= count) throw std::invalid_argument(Text(name, " needs a value"));
            return arguments[i];
        };
        if (name == "--scene")
            options.scene = value();
        else if (name == "--character")
            options.character = value();
        else if (name == "--club")
            options.club = value();
        else if (name == "--entrance")
            options.entrance = value();
        else if (name == "--offscreen")
            options.offscreen = true;
        else if (name == "--size") {
            std::string size = value();
            size_t x = std::min(size.find('x'), size.size());
            options.width = Number<int>(size.substr(0, x), name);
            options.height = Number<int>(size.substr(std::min(x + 1, size.size())), name);
            if (options.width < 16 || options.height < 16 || options.width > 8192 || options.height > 8192)
                throw std::invalid_argument("--size must lie between 16x16 and 8192x8192");
        } else if (name == "--seconds")
            options.seconds = Number<double>(value(), name);
        else if (name == "--seed")
            options.seed = Number<std::uint64_t>(value(), name);
        else if (name == "--store")
            options.store = value();
        else if (name == "--touch")
            options.touches = ReadTouches(value());
        else if (name == "--picture") {
            std::string picture = value();
            size_t equals = picture.find('=');
            if (equals == picture.npos) throw std::invalid_argument("--picture needs TIME=FILE");
            options.pictures.push_back({Number<double>(std::string_view(picture).substr(0, equals), name),
                                        picture.substr(equals + 1)});
        } else if (name == "--play-alone")
            options.playAlone = true;
        else if (name == "--log")
            options.log = true;
        else if (name == "--stats")
            options.stats = true;
        else
            throw std::invalid_argument(Text("unknown option \"", name, "\"\n\n", Help()));
    }
    return options;
}
