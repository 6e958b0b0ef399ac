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
    if (options.offscreen || options.seconds || !options.touches.empty() || !options.pictures.empty())
        options.fillsScreen = false;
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

/// Puts the value into a field: a text, a number, a time, or true for an option without a value.
template <auto field> void Set(Options& options, const std::string& value, std::string_view name) {
    using Field = std::remove_reference_t<decltype(options.*field)>;
    if constexpr (std::is_same_v<Field, bool>)
        options.*field = true;
    else if constexpr (std::is_same_v<Field, std::string>)
        options.*field = value;
    else if constexpr (std::is_same_v<Field, std::optional<double>>)
        options.*field = Moment(value, name);
    else
        options.*field = Number<typename Field::value_type>(value, name);
}

void SetSize(Options& options, const std::string& value, std::string_view name) {
    std::tie(options.width, options.height) = ReadSize(value, name);
    options.fillsScreen = false;
}
void AddResize(Options& options, const std::string& value, std::string_view) {
    options.upsets.push_back(ReadResize(value));
}
void AddPause(Options& options, const std::string& value, std::string_view name) {
    const double time = Moment(value, name);
    options.upsets.push_back({time, Options::Upset::Kind::Pause});
    options.upsets.push_back({time + 1, Options::Upset::Kind::Resume});
}
void SetTouches(Options& options, const std::string& value, std::string_view) {
    options.touches = ReadTouches(value);
}
void AddPicture(Options& options, const std::string& value, std::string_view) {
    options.pictures.push_back(ReadPicture(value));
}

struct Row {
    std::string_view name, value; ///< no value: a switch
    void (*take)(Options& options, const std::string& value, std::string_view name);
    std::string_view help;
};

// clang-format off
const Row rows[] = {
    {"--scene",      "NAME",   Set<&Options::scene>,     "open this scene first"},
    {"--character",  "NAME",   Set<&Options::character>, "whom a mini-game opened by itself is played with;\n"
                                                         "if not said, the first master of the game's own club"},
    {"--club",       "NAME",   Set<&Options::club>,      "from which club she comes to it"},
    {"--entrance",   "NAME",   Set<&Options::entrance>,  "and through which entrance"},
    {"--offscreen",  "",       Set<&Options::offscreen>, "draw without a display, play sound into nothing"},
    {"--size",       "WxH",    SetSize,                  "window size. If not said, the window fills the screen; it is 1280x720 with\n"
                                                         "--offscreen, --seconds, --touch or --picture, and on a large screen without\n"
                                                         "a graphics chip"},
    {"--resize",     "T=WxH",  AddResize,                "the window gets this size at time T; can be given often"},
    {"--pause",      "T",      AddPause,                 "the game goes to the background for a second; can be given often"},
    {"--seconds",    "N",      Set<&Options::seconds>,   "end after N seconds, run as fast as the machine allows"},
    {"--seed",       "N",      Set<&Options::seed>,      "seed chance"},
    {"--store",      "FILE",   Set<&Options::store>,     "the preference store to use. If not said, the game saves in\n"
                                                         "~/.local/share/fourclubs (or $XDG_DATA_HOME/fourclubs), with --offscreen\n"
                                                         "or --seconds nowhere"},
    {"--lessons",    "",       Set<&Options::lessons>,   "with the clubs' lessons; else --scene without a store skips them"},
    {"--touch",      "FILE",   SetTouches,               "play touches, a line each: time finger down|move|up x y"},
    {"--picture",    "T=FILE", AddPicture,               "write the screen as PNG at time T; can be given often"},
    {"--play-alone", "",       Set<&Options::playAlone>, "tap and drag at random; in a club also fetch and carry dolls and things"},
    {"--stay",       "",       Set<&Options::stay>,      "come back at once whenever the scene of --scene is left"},
    {"--tour",       "N",      Set<&Options::tour>,      "stay N seconds in each of the game's scenes, round and round;\n"
                                                         "--stats then also tells the memory after each round"},
    {"--log",        "",       Set<&Options::log>,       "also write the ordinary messages of all channels, each sound that starts,\n"
                                                         "and each value that is saved"},
    {"--stats",      "",       Set<&Options::stats>,     "print one line of JSON with times and counts at the end"},
    {"--slow",       "MS",     Set<&Options::slow>,      "print each frame of a standing scene whose work takes longer: its time, then ms\n"
                                                         "in all, for pictures, for sounds and for the rest"},
    {"--needs",      "",       Set<&Options::needs>,     "with --offscreen: print each picture and sound when a scene first needs it, after\n"
                                                         "the scene's name and age; then what it holds besides"},
    {"--help",       "",       Set<&Options::help>,      "print this list"},
};
// clang-format on

} // namespace

std::string Options::Help() {
    constexpr size_t column = 24; // where the explanations begin
    std::string list = "./play [options]\n";
    for (const Row& row : rows) {
        std::string line = Text("  ", row.name, " ", row.value);
        for (const char letter : Text(row.help, "\n")) {
            line.resize(std::max(line.size(), column), ' ');
            line += letter;
            if (letter == '\n') list += std::exchange(line, "");
        }
    }
    return list;
}

Options Options::Parse(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string_view name = arguments[i];
        const auto row = std::ranges::find(rows, name, &Row::name);
        if (row == std::end(rows))
            throw std::invalid_argument(Text("unknown option \"", name, "\"; --help lists them all"));
        if (!row->value.empty() && ++i >= count) throw std::invalid_argument(Text(name, " needs a value"));
        row->take(options, arguments[i], name);
        if (options.help) return {.help = true};
    }
    Settle(options);
    return options;
}
