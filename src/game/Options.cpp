#include "game/Options.h"

#include <charconv>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <unistd.h>

using Engine::Text;

namespace {

template <class T> T Number(std::string_view text, std::string_view option) {
    T number{};
    auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (problem != std::errc() || end != text.data() + text.size())
        throw std::invalid_argument(Text(option, " needs a number, not \"", text, "\""));
    return number;
}

double Moment(std::string_view text, std::string_view option) {
    const double seconds = Number<double>(text, option);
    if (!std::isfinite(seconds) || seconds < 0)
        throw std::invalid_argument(Text(option, " needs a time from 0 on, not \"", text, "\""));
    return seconds;
}

bool CanBeWritten(const std::filesystem::path& file) {
    std::error_code ignored;
    if (file.filename().empty() || is_directory(file, ignored)) return false;
    if (exists(file, ignored)) return access(file.c_str(), W_OK) == 0;
    const std::filesystem::path folder = absolute(file, ignored).parent_path();
    return is_directory(folder, ignored) && access(folder.c_str(), W_OK) == 0;
}

Options::Picture ReadPicture(std::string_view text) {
    const size_t equals = text.find('=');
    if (equals == text.npos) throw std::invalid_argument("--picture needs TIME=FILE");
    Options::Picture picture{Moment(text.substr(0, equals), "--picture"),
                             std::string(text.substr(equals + 1))};
    if (!CanBeWritten(picture.file))
        throw std::invalid_argument(Text("the picture \"", picture.file, "\" can't be written"));
    return picture;
}

std::pair<int, int> ReadSize(std::string_view size, std::string_view option) {
    const size_t x = std::min(size.find('x'), size.size());
    const int width = Number<int>(size.substr(0, x), option);
    const int height = Number<int>(size.substr(std::min(x + 1, size.size())), option);
    if (width < 16 || height < 16 || width > 8192 || height > 8192)
        throw std::invalid_argument(Text(option, " must lie between 16x16 and 8192x8192"));
    return {width, height};
}

Options::Upset ReadResize(std::string_view text) {
    const size_t equals = text.find('=');
    if (equals == text.npos) throw std::invalid_argument("--resize needs TIME=WxH");
    const auto [width, height] = ReadSize(text.substr(equals + 1), "--resize");
    return {Moment(text.substr(0, equals), "--resize"), Options::Upset::Kind::Resize, width, height};
}

/// What options mean for each other.
void Settle(Options& options) {
    std::ranges::stable_sort(options.pictures, {}, &Options::Picture::time);
    std::ranges::stable_sort(options.upsets, {}, &Options::Upset::time);
    if (options.stay && options.scene.empty()) throw std::invalid_argument("--stay needs --scene");
    if (options.tour && *options.tour < 1) throw std::invalid_argument("--tour needs a second at least");
    if (options.seconds == 0) throw std::invalid_argument("--seconds needs more than 0");
    const double lastPicture = options.pictures.empty() ? 0 : options.pictures.back().time;
    if (options.seconds && lastPicture > *options.seconds)
        throw std::invalid_argument(Text("the picture \"", options.pictures.back().file, "\" is due at ",
                                         lastPicture, " s, after the end at ", *options.seconds, " s"));
    if (!options.offscreen || options.seconds) return;
    if (options.touches.empty() && options.pictures.empty())
        throw std::invalid_argument("--offscreen needs --seconds, --touch or --picture to know when to end");
    options.seconds = std::max(lastPicture, options.touches.empty() ? 0 : options.touches.back().time) + 0.1;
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
           "                        whom a mini-game opened by itself is played with, and from where;\n"
           "                        if not said, the first master of the game's own club\n"
           "  --offscreen           draw without a display, play sound into nothing\n"
           "  --size WxH            window size, 1280x720 if not said\n"
           "  --resize T=WxH        the window gets this size at time T; can be given often\n"
           "  --pause T             the game goes to the background for a second; can be given often\n"
           "  --seconds N           end after N seconds, run as fast as the machine allows\n"
           "  --seed N              seed chance\n"
           "  --store FILE          the preference store to use\n"
           "  --lessons             with the clubs' lessons; else --scene --offscreen without a store skips "
           "them\n"
           "  --touch FILE          play touches, a line each: time finger down|move|up x y\n"
           "  --picture T=FILE      write the screen as PNG at time T; can be given often\n"
           "  --play-alone          tap and drag at random; in a club also fetch and carry dolls and things\n"
           "  --stay                come back at once whenever the scene of --scene is left\n"
           "  --tour N              stay N seconds in each of the game's scenes, round and round;\n"
           "                        --stats then also tells the memory after each round\n"
           "  --log                 also write the ordinary messages of all channels, each sound that "
           "starts,\n"
           "                        and each value that is saved\n"
           "  --stats               print one line of JSON with times and counts at the end\n"
           "  --help                print this list\n";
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
        else if (name == "--size")
            std::tie(options.width, options.height) = ReadSize(value(), name);
        else if (name == "--resize")
            options.upsets.push_back(ReadResize(value()));
        else if (name == "--pause") {
            const double time = Moment(value(), name);
            options.upsets.push_back({time, Upset::Kind::Pause});
            options.upsets.push_back({time + 1, Upset::Kind::Resume});
        } else if (name == "--seconds")
            options.seconds = Moment(value(), name);
        else if (name == "--seed")
            options.seed = Number<std::uint64_t>(value(), name);
        else if (name == "--store")
            options.store = value();
        else if (name == "--touch")
            options.touches = ReadTouches(value());
        else if (name == "--picture")
            options.pictures.push_back(ReadPicture(value()));
        else if (name == "--lessons")
            options.lessons = true;
        else if (name == "--stay")
            options.stay = true;
        else if (name == "--tour")
            options.tour = Moment(value(), name);
        else if (name == "--help")
            return {.help = true};
        else if (name == "--play-alone")
            options.playAlone = true;
        else if (name == "--log")
            options.log = true;
        else if (name == "--stats")
            options.stats = true;
        else
            throw std::invalid_argument(Text("unknown option \"", name, "\"; --help lists them all"));
    }
    Settle(options);
    return options;
}
