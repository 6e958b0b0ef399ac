#include "Film.h"
#include "Drawing.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <cairo.h>
#include <fstream>
#include <set>
#include <sstream>

using Engine::BadText;
using Engine::Curve;
using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr uint64_t version = 2; // another number makes all films anew
constexpr int pictureRate = 20; // a second
constexpr int soundRate = 44100;
constexpr float longest = 60; // s

// ---- the script ----

namespace {

float NumberOf(const Value& value) {
    if (!value.Is(Value::Kind::Number)) throw BadText{value.line, "expected a number"};
    return float(value.number);
}

/// A number serves for both axes.
float AxisOf(const Value& value, size_t axis) {
    return NumberOf(value.items.size() == 2 ? value.items[axis] : value);
}

/// A value that stays, or a list of times and values, slow at each of them.
Curve CurveOf(const Value* from, float usual, size_t axis = 0) {
    if (!from) return Curve({{0, usual}});
    if (from->items.empty() || !from->items[0].Is(Value::Kind::List))
        return Curve({{0, AxisOf(*from, axis)}});
    std::vector<Curve::Key> keys;
    for (const Value& key : from->items) {
        if (key.items.size() != 2) throw BadText{key.line, "expected [time, value]"};
        keys.push_back({NumberOf(key.items[0]), AxisOf(key.items[1], axis)});
    }
    return Curve(std::move(keys));
}

void AllowOnly(const Value& record, const std::set<std::string>& words) {
    for (const auto& [word, value] : record.members)
        if (!words.contains(word)) throw BadText{value.line, Text("a film knows no \"", word, "\" here")};
}

} // namespace

Film::Film(const Value& script, std::string drawing, const std::vector<SoundItem>& effects)
    : svg(std::move(drawing)), key(Hash(TextOf(script), Hash(svg, version))) {
    AllowOnly(script, {"length", "parts", "sounds"});
    if (const Value* said = script.Find("length")) length = NumberOf(*said);
    if (!(length > 0 && length <= longest))
        throw BadText{script.line, Text("a film needs a length of up to ", longest, " seconds")};
    if (const Value* all = script.Find("parts"))
        for (const Value& part : all->items) parts.push_back(ReadPart(part));
    if (const Value* all = script.Find("sounds")) ReadCues(*all, effects);
}

Film::Part Film::ReadPart(const Value& from) {
    AllowOnly(from, {"picture", "x", "y", "turn", "scale", "alpha", "repeats", "children"});
    Part part{.x = CurveOf(from.Find("x"), 0),
              .y = CurveOf(from.Find("y"), 0),
              .turn = CurveOf(from.Find("turn"), 0),
              .scaleX = CurveOf(from.Find("scale"), 1, 0),
              .scaleY = CurveOf(from.Find("scale"), 1, 1),
              .alpha = CurveOf(from.Find("alpha"), 1)};
    if (const Value* picture = from.Find("picture")) part.picture = picture->text;
    if (const Value* repeats = from.Find("repeats")) part.repeats = NumberOf(*repeats);
    if (const Value* children = from.Find("children"))
        for (const Value& child : children->items) part.children.push_back(ReadPart(child));
    return part;
}

void Film::ReadCues(const Value& from, const std::vector<SoundItem>& effects) {
    for (const auto& [name, times] : from.members) {
        const auto effect = std::ranges::find(effects, Text("NonLanguage/", name), &SoundItem::name);
        if (effect == effects.end()) throw BadText{times.line, Text("there is no effect ", name)};
        key = Hash(Text(effect->key), key);
        for (const Value& time : times.items) cues.push_back({std::max(NumberOf(time), 0.f), effect->make});
    }
}

// ---- pictures and sound ----

/// Draws each group once, and then only moves it about.
class Film::Camera {
public:
    explicit Camera(const std::string& svg)
        : drawing(svg, "", Drawing::Filters::Coarse), view(drawing.Bounds()), width(int(view.width)),
          height(int(view.height)) {}

    /// Blue, green, red and a spare byte for each pixel, top row first.
    std::string Take(const std::vector<Part>& parts, float time) {
        std::string pixels(size_t(width) * size_t(height) * 4, '\0');
        const Surface surface(cairo_image_surface_create_for_data(
            reinterpret_cast<unsigned char*>(pixels.data()), CAIRO_FORMAT_RGB24, width, height, width * 4));
        const std::unique_ptr<cairo_t, Free> pen(cairo_create(surface.get()));
        cairo_translate(pen.get(), -view.left, -view.top);
        for (const Part& part : parts) Paint(pen.get(), part, time, 1);
        cairo_surface_flush(surface.get());
        return pixels;
    }

    std::string Size() const { return Text(width, "x", height); }

private:
    struct Free {
        void operator()(cairo_surface_t* it) const { cairo_surface_destroy(it); }
        void operator()(cairo_t* it) const { cairo_destroy(it); }
    };
    using Surface = std::unique_ptr<cairo_surface_t, Free>;
    struct CutOut {
        Picture picture;
        Surface surface;
    };

    const CutOut& CutOutOf(const std::string& group) {
        CutOut& cut = cutOuts[group];
        if (cut.surface) return cut;
        Picture& picture = cut.picture = drawing.Draw(group);
        for (size_t i = 0; i < picture.rgba.size(); i += 4) std::swap(picture.rgba[i], picture.rgba[i + 2]);
        cut.surface.reset(cairo_image_surface_create_for_data(
            picture.rgba.data(), CAIRO_FORMAT_ARGB32, picture.width, picture.height, picture.width * 4));
        return cut;
    }

    void Paint(cairo_t* pen, const Part& part, float time, float alpha) {
        const float own = part.repeats > 0 ? std::fmod(time, part.repeats) : time;
        const float scaleX = part.scaleX.At(own), scaleY = part.scaleY.At(own);
        alpha *= part.alpha.At(own);
        if (alpha <= 0 || scaleX * scaleY == 0) return;
        cairo_save(pen);
        cairo_translate(pen, part.x.At(own), part.y.At(own));
        cairo_rotate(pen, part.turn.At(own) * Engine::pi / 180);
        cairo_scale(pen, scaleX, scaleY);
        if (!part.picture.empty()) {
            const CutOut& cut = CutOutOf(part.picture);
            cairo_set_source_surface(pen, cut.surface.get(), cut.picture.left, cut.picture.top);
            cairo_pattern_set_filter(cairo_get_source(pen), CAIRO_FILTER_BILINEAR);
            cairo_paint_with_alpha(pen, alpha);
        }
        for (const Part& child : part.children) Paint(pen, child, time, alpha);
        cairo_restore(pen);
    }

    Drawing drawing;
    Drawing::Area view;
    int width, height;
    std::map<std::string, CutOut> cutOuts;
};

/// Effects have one channel, and the film's rate.
std::vector<float> Film::Mix() const {
    std::vector<float> mixed(size_t(length * soundRate));
    for (const Cue& cue : cues) {
        size_t at = size_t(cue.time * soundRate);
        for (const float sample : cue.make().samples)
            if (at < mixed.size()) mixed[at++] += sample;
    }
    return mixed;
}

std::string Film::Shoot() const {
    const WorkFolder work;
    Camera camera(svg);
    std::ofstream pictures(work.path / "pictures", std::ios::binary);
    for (int i = 0; i < int(std::lround(length * pictureRate)); ++i)
        pictures << camera.Take(parts, float(i) / pictureRate);
    if (!pictures.flush()) throw std::runtime_error(Text("no room in ", work.path.string()));
    const std::vector<float> sound = Mix();
    WriteIfChanged(work.path / "sound",
                   {reinterpret_cast<const char*>(sound.data()), sound.size() * sizeof(float)});

    std::vector<std::string> command;
    const auto add = [&](const std::string& options, const char* file) {
        std::istringstream words(options);
        for (std::string word; words >> word;) command.push_back(word);
        command.push_back(work.path / file);
    };
    add(Text("ffmpeg -nostdin -v error -f rawvideo -pix_fmt bgr0 -s ", camera.Size(), " -r ", pictureRate,
             " -i"),
        "pictures");
    add(Text("-f f32le -ac 1 -ar ", soundRate, " -i"), "sound");
    // Several threads of the encoder spin while they wait for each other: on a busy machine, for a minute.
    add("-c:v libvpx -threads 1 -pix_fmt yuv420p -b:v 600k -deadline good -cpu-used 4 -c:a libvorbis",
        "film.webm");
    Run(command);
    return ReadFile(work.path / "film.webm");
}

// ---- all of them ----

int BakeFilms(const std::filesystem::path& content, const Kit& kit, const std::vector<SoundItem>& effects,
              const std::filesystem::path& folder, const Cache& cache) {
    int changed = 0;
    std::set<std::filesystem::path> wanted;
    for (const std::filesystem::path& script : FilesIn(content / "videos", ".json"))
        Try(script, 0, [&] {
            const std::filesystem::path file = folder / (NameIn(content / "videos", script) + ".webm");
            const std::filesystem::path keyFile = std::filesystem::path(file).replace_extension(".key");
            const std::string svg = ReadFile(std::filesystem::path(script).replace_extension(".svg"));
            const Film film(Value::Parse(ReadFile(script)), kit.Complete(svg), effects);
            const std::string key = Text(film.Key());
            if (!exists(file) || !exists(keyFile) || ReadFile(keyFile) != key) {
                WriteIfChanged(file, cache.Get(film.Key(), [&] { return film.Shoot(); }));
                WriteIfChanged(keyFile, key);
                ++changed;
            }
            wanted.insert({file, keyFile});
        });

    for (const char* extension : {".webm", ".key"})
        for (const std::filesystem::path& file : FilesIn(folder, extension))
            if (!wanted.contains(file)) std::filesystem::remove(file);
    return changed;
}

} // namespace Bake
