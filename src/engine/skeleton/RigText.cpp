#include "engine/skeleton/RigText.h"

#include "engine/data/Text.h"

#include <charconv>
#include <stdexcept>

namespace Engine {
namespace {

constexpr int format = 1;
constexpr int maxBones = 1000; // more is damage; it also bounds the work of a bad file
constexpr float farthest = 1e6f;
constexpr std::string_view nothing = "-"; // stands for an empty name

constexpr std::string_view channelNames[] = {"turn", "move", "scale"};

/// Thrown for a line that is left out.
struct BadLine {
    std::string problem;
};

/// Takes one line apart, word by word.
class Words {
public:
    explicit Words(std::string_view line) : rest(line) { SkipBlanks(); }

    bool More() const { return !rest.empty(); }

    std::string_view Word() {
        if (rest.empty()) throw BadLine{"the line ends too early"};
        std::string_view word = rest.substr(0, rest.find(' '));
        rest.remove_prefix(word.size());
        SkipBlanks();
        return word;
    }

    std::string Name() {
        std::string_view word = Word();
        return std::string(word == nothing ? "" : word);
    }

    float Number() {
        std::string_view word = Word();
        float number = 0;
        auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
        if (error != std::errc() || end != word.data() + word.size() || !(std::abs(number) < farthest))
            throw BadLine{Text("\"", word, "\" is no number")};
        return number;
    }

    Vec2 Point() {
        float x = Number();
        return {x, Number()};
    }

    /// A place in a list of `count` things that came before.
    int Index(size_t count, std::string_view what) {
        std::string_view word = Word();
        int index = -1;
        auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), index);
        if (error != std::errc() || end != word.data() + word.size() || index < 0 || index >= int(count))
            throw BadLine{Text("no ", what, " \"", word, "\"")};
        return index;
    }

    /// The same, or -1 for "-".
    int IndexOrNone(size_t count, std::string_view what) {
        if (!rest.starts_with(nothing)) return Index(count, what);
        Word();
        return -1;
    }

private:
    void SkipBlanks() { rest.remove_prefix(std::min(rest.find_first_not_of(" \r"), rest.size())); }

    std::string_view rest;
};

class Reader {
public:
    std::shared_ptr<Rig> rig = std::make_shared<Rig>();

    void Read(Words& words) {
        std::string_view kind = words.Word();
        if (kind == "key")
            ReadKeys(words);
        else if (kind == "show")
            ReadShow(words);
        else if (kind == "picture")
            rig->pictures.push_back(words.Name());
        else if (kind == "entry")
            ReadEntry(words);
        else if (kind == "skin")
            ReadSkin(words);
        else if (kind == "hides")
            Worn().hides.push_back(words.Index(rig->slots.size(), "slot"));
        else if (kind == "animation")
            ReadAnimation(words);
        else if (kind == "order")
            ReadOrder(words);
        else if (kind == "event")
            ReadEvent(words);
        else if (kind == "bone")
            ReadBone(words);
        else if (kind == "slot")
            ReadSlot(words);
        else if (kind == "draw")
            ReadDrawingOrder(words);
        else if (kind == "views")
            ReadViews(words);
        else if (kind == "mix")
            rig->mix = std::max(0.f, words.Number());
        else
            throw BadLine{Text("nothing is called \"", kind, "\" here")};
    }

private:
    // Lines point at earlier things by number, so a thing is counted even when the rest of its line is bad.

    void ReadViews(Words& words) {
        rig->views.clear();
        while (words.More() && rig->views.size() < maxViews) rig->views.push_back(words.Name());
    }

    void ReadBone(Words& words) {
        if (rig->bones.size() == maxBones) throw BadLine{"too many bones"};
        Bone& bone = rig->bones.emplace_back();
        bone.name = words.Name();
        bone.parent = words.IndexOrNone(rig->bones.size() - 1, "earlier bone");
        for (size_t view = 0; view < rig->views.size(); ++view)
            bone.rest[view] = {words.Point(), words.Number(), words.Point()};
    }

    void ReadSlot(Words& words) {
        Slot& slot = rig->slots.emplace_back();
        slot.name = words.Name();
        slot.bone = words.Index(rig->bones.size(), "bone");
        slot.placeholder = words.Name();
    }

    void ReadDrawingOrder(Words& words) {
        std::vector<int>& order = rig->orders[words.Index(rig->views.size(), "view")].emplace_back();
        while (words.More()) order.push_back(words.Index(rig->slots.size(), "slot"));
    }

    void ReadSkin(Words& words) {
        auto skin = std::make_shared<Skin>();
        rig->skins.push_back(skin);
        worn = skin.get();
        worn->name = words.Name();
        worn->view = words.IndexOrNone(rig->views.size(), "view");
    }

    void ReadEntry(Words& words) {
        SkinEntry entry{words.Index(rig->slots.size(), "slot"), words.Name(), words.Name()};
        for (size_t view = 0; view < rig->views.size(); ++view)
            entry.pictures[view] = words.IndexOrNone(rig->pictures.size(), "picture");
        Worn().Add(std::move(entry));
    }

    void ReadAnimation(Words& words) {
        moving = &rig->animations.emplace_back();
        moving->name = words.Name();
        moving->length = std::max(0.f, words.Number());
    }

    void ReadKeys(Words& words) {
        RigAnimation& animation = Moving();
        int view = words.Index(rig->views.size(), "view");
        RigAnimation::Curve curve{words.Index(rig->bones.size(), "bone")};
        std::string_view channel = words.Word();
        auto known = std::find(std::begin(channelNames), std::end(channelNames), channel);
        if (known == std::end(channelNames)) throw BadLine{Text("nothing can \"", channel, "\"")};
        curve.channel = RigAnimation::Channel(known - std::begin(channelNames));
        bool turns = curve.channel == RigAnimation::Channel::Turn;
        while (words.More()) {
            RigAnimation::Key key;
            key.time = words.Number();
            key.value = turns ? Vec2{words.Number(), 0} : words.Point();
            key.slope = turns ? Vec2{words.Number(), 0} : words.Point();
            if (!curve.keys.empty() && key.time < curve.keys.back().time)
                throw BadLine{"time runs backwards"};
            curve.keys.push_back(key);
        }
        if (curve.keys.empty()) throw BadLine{"no keys"};
        animation.curves[view].push_back(std::move(curve));
    }

    void ReadShow(Words& words) {
        float time = words.Number();
        int slot = words.Index(rig->slots.size(), "slot");
        Append(Moving().shows, {time, slot, words.Name()});
    }

    void ReadOrder(Words& words) {
        float time = words.Number();
        Append(Moving().orders, {time, words.Index(rig->orders[0].size(), "drawing order")});
    }

    void ReadEvent(Words& words) {
        float time = words.Number();
        Append(Moving().events, {time, words.Name()});
    }

    template <class Moment> static void Append(std::vector<Moment>& moments, Moment moment) {
        if (!moments.empty() && moment.time < moments.back().time) throw BadLine{"time runs backwards"};
        moments.push_back(std::move(moment));
    }

    Skin& Worn() {
        if (!worn) throw BadLine{"this belongs to no skin"};
        return *worn;
    }

    RigAnimation& Moving() {
        if (!moving) throw BadLine{"this belongs to no animation"};
        return *moving;
    }

    Skin* worn = nullptr;
    RigAnimation* moving = nullptr;
};

class Writer {
public:
    std::string text;

    template <class... Words> void Line(const Words&... words) {
        ((Word(words), text += ' '), ...);
        text.back() = '\n';
    }
    void EndLine() { text.back() = '\n'; }
    template <class... Words> void Start(const Words&... words) { ((Word(words), text += ' '), ...); }

private:
    void Word(std::string_view name) {
        if (name.find_first_of(" \r\n") != name.npos)
            throw std::runtime_error(Text("a name holds a blank: \"", name, "\""));
        text += name.empty() ? nothing : name;
    }
    void Word(const std::string& name) { Word(std::string_view(name)); }
    void Word(const char* name) { Word(std::string_view(name)); }
    void Word(int number) { text += number < 0 ? std::string(nothing) : Text(number); }
    void Word(float number) { text += Text(std::round(number * 10000) / 10000 + 0.f); }
    void Word(Vec2 point) {
        Word(point.x);
        text += ' ';
        Word(point.y);
    }
};

void WriteAnimation(Writer& to, const RigAnimation& animation, int views) {
    to.Line("animation", animation.name, animation.length);
    for (int view = 0; view < views; ++view)
        for (const RigAnimation::Curve& curve : animation.curves[view]) {
            to.Start("key", view, curve.bone, channelNames[int(curve.channel)]);
            for (const RigAnimation::Key& key : curve.keys)
                if (curve.channel == RigAnimation::Channel::Turn)
                    to.Start(key.time, key.value.x, key.slope.x);
                else
                    to.Start(key.time, key.value, key.slope);
            to.EndLine();
        }
    for (const auto& show : animation.shows) to.Line("show", show.time, show.slot, show.placeholder);
    for (const auto& order : animation.orders) to.Line("order", order.time, order.order);
    for (const auto& event : animation.events) to.Line("event", event.time, event.name);
}

} // namespace

std::shared_ptr<const Rig> ReadRig(std::string_view text,
                                   const std::function<void(int line, const std::string&)>& problem) {
    Reader reader;
    int line = 0;
    while (!text.empty()) {
        std::string_view current = text.substr(0, text.find('\n'));
        text.remove_prefix(std::min(current.size() + 1, text.size()));
        ++line;
        Words words(current);
        if (!words.More()) continue;
        try {
            if (line > 1) {
                reader.Read(words);
            } else if (words.Word() != "rig" || words.Number() > format) {
                problem(line, "this is no skeleton, or one for a newer game");
                return nullptr;
            }
        } catch (const BadLine& bad) { problem(line, Text(bad.problem, "; left out")); }
    }
    Rig& rig = *reader.rig;
    if (rig.bones.empty()) {
        problem(line, "no bones");
        return nullptr;
    }
    rig.Finish();
    return reader.rig;
}

std::string WriteRig(const Rig& rig) {
    Writer to;
    int views = int(rig.views.size());
    to.Line("rig", format);
    to.Start("views");
    for (const std::string& view : rig.views) to.Start(view);
    to.EndLine();
    to.Line("mix", rig.mix);
    for (const Bone& bone : rig.bones) {
        to.Start("bone", bone.name, bone.parent);
        for (int view = 0; view < views; ++view)
            to.Start(bone.rest[view].at, bone.rest[view].turn, bone.rest[view].scale);
        to.EndLine();
    }
    for (const Slot& slot : rig.slots) to.Line("slot", slot.name, slot.bone, slot.placeholder);
    for (int view = 0; view < views; ++view)
        for (const std::vector<int>& order : rig.orders[view]) {
            to.Start("draw", view);
            for (int slot : order) to.Start(slot);
            to.EndLine();
        }
    for (const std::string& picture : rig.pictures) to.Line("picture", picture);
    for (const auto& skin : rig.skins) {
        to.Line("skin", skin->name, skin->view);
        for (int slot : skin->hides) to.Line("hides", slot);
        for (const SkinEntry& entry : skin->Entries()) {
            to.Start("entry", entry.slot, entry.placeholder, entry.attachment);
            for (int view = 0; view < views; ++view) to.Start(entry.pictures[view]);
            to.EndLine();
        }
    }
    for (const RigAnimation& animation : rig.animations) WriteAnimation(to, animation, views);
    return to.text;
}

} // namespace Engine
