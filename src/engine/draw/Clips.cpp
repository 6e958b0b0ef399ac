/*
 * Reads clips from JSON into tracks, which hold either curves or timed steps, and plays them on an
 * object and others found through it. `Make` hands each record to `ClipReading`, which reports a
 * bad entry and goes on with the next. `ClipPlayer::Start` ties tracks to objects and fields and
 * notes their present values; `Show` then blends from those to the clip's and takes the steps that
 * are due. The parts point into the clip, so it has to stay while it is played.
 */
#include "engine/draw/Clips.h"

#include "engine/draw/Sorted.h"

namespace Engine {

namespace {

constexpr std::pair<std::string_view, Clips::Channel> words[] = {
    {"at", Clips::Channel::At},           {"move", Clips::Channel::Move},
    {"turn", Clips::Channel::Turn},       {"scale", Clips::Channel::Scale},
    {"alpha", Clips::Channel::Alpha},     {"active", Clips::Channel::Active},
    {"picture", Clips::Channel::Picture}, {"order", Clips::Channel::Order},
    {"call", Clips::Channel::Call}};

/// Reads one file; says what is wrong with file and line.
struct ClipReading : Reading {
    explicit ClipReading(std::string file) : file(std::move(file)) {}
    std::string file;

    void Problem(const Value& at, const std::string& what) override {
        Log::Error(Text(file, ":", at.line, ": ", what));
    }
    /// A clip can name pictures and other assets, but no objects.
    Tracked* Find(const Value& name, bool (*fits)(Tracked*), const std::type_info& wanted,
                  bool isAsset) override {
        Asset* asset = isAsset ? Resources::LoadAsset(wanted, name.text, file, name.line) : nullptr;
        if (asset && fits(asset)) return asset;
        Problem(name, Text("no asset \"", name.text, "\""));
        return nullptr;
    }

    bool ReadClip(Clips::Clip& clip, const Value& from);
    void ReadTrack(Clips::Clip& clip, const std::string& object, const std::string& word, const Value& from);
    bool ReadNumbers(Color& to, int& count, const Value& from);
};

/// Smooth, but never beyond the keys' own values. In a loop the end runs into the start.
void Smoothen(std::vector<Curve::Key>& keys, bool loop) {
    // Needs at least one key, since the size less one would wrap round at none. A single key is
    // left as it is.
    const size_t last = keys.size() - 1;
    for (size_t i = 0; i <= last && last > 0; ++i) {
        if (!loop && (i == 0 || i == last)) continue;
        // In a loop both end keys take the last stretch as before and the first as after: of four
        // keys, a to d are 2, 3, 0 and 1. Both get the same slope, so the loop closes without a
        // kink.
        const bool isEnd = i == 0 || i == last;
        const Curve::Key &a = keys[isEnd ? last - 1 : i - 1], &b = keys[isEnd ? last : i];
        const Curve::Key &c = keys[isEnd ? 0 : i], &d = keys[isEnd ? 1 : i + 1];
        const float before = b.value - a.value, after = d.value - c.value;
        const float time = b.time - a.time + d.time - c.time;
        // Only where both sides go the same way; peaks and troughs keep the slope they came with.
        // Values 0, 2, 6 at times 0, 1, 2 give the middle key (2 + 4) / 2 = 3.
        if (before * after > 0 && time > 0) keys[i].in = keys[i].out = (before + after) / time;
    }
}

// `count` becomes 1 for a number, 4 for a colour in text, or else the list's length. On failure it
// is left alone.
bool ClipReading::ReadNumbers(Color& to, int& count, const Value& from) {
    float parts[4]{};
    if (from.Is(Value::Kind::Number)) {
        count = 1;
        to = {float(from.number), 0, 0, 0};
        return true;
    }
    if (from.Is(Value::Kind::Text) && ColorFromText(from.text, to)) return count = 4, true;
    if (!from.Is(Value::Kind::List) || from.items.empty() || from.items.size() > 4) return false;
    for (size_t i = 0; i < from.items.size(); ++i) parts[i] = float(from.items[i].number);
    to = {parts[0], parts[1], parts[2], parts[3]};
    count = int(from.items.size());
    return true;
}

void ClipReading::ReadTrack(Clips::Clip& clip, const std::string& object, const std::string& word,
                            const Value& from) {
    Clips::Track track;
    track.object = object;
    track.name = word;
    // Holds for each word the table lacks; such a word needs a dot, or it is reported and the
    // track left out.
    track.channel = Clips::Channel::Field;
    for (const auto& [name, channel] : words)
        if (name == word) track.channel = channel;
    if (track.channel == Clips::Channel::Field && word.find('.') == word.npos)
        return Problem(from, Text("no \"", word,
                                  "\" can be animated; a component's field is written \"Component.field\""));
    if (!from.Is(Value::Kind::List)) return Problem(from, "expected a list of times and values");
    std::vector<Curve::Key> keys[4];
    for (const Value& item : from.items) {
        if (!item.Is(Value::Kind::List) || item.items.size() < 2 || !item.items[0].Is(Value::Kind::Number)) {
            Problem(item, "expected [time, value]");
            continue;
        }
        const float time = float(item.items[0].number);
        clip.length = std::max(clip.length, time);
        // Channels from `Active` on are steps, so the order of the enum matters. A call keeps the
        // whole entry, because its constant stands third, behind time and name.
        if (track.channel >= Clips::Channel::Active) {
            track.steps.push_back({time, track.channel == Clips::Channel::Call ? item : item.items[1]});
            continue;
        }
        Color value{0, 0, 0, 0};
        if (!ReadNumbers(value, track.partCount, item.items[1])) {
            Problem(item, "expected a number, a list of up to four, or a colour");
            continue;
        }
        const float parts[4]{value.r, value.g, value.b, value.a};
        // All four get a key, absent parts as 0, so curves stay equally long even if a track mixes
        // numbers and pairs. The last good key settles how many of them are used.
        for (int i = 0; i < 4; ++i) keys[i].push_back({time, parts[i]});
    }
    for (int i = 0; i < track.partCount; ++i) {
        Smoothen(keys[i], clip.loop);
        track.parts[size_t(i)] = Curve(std::move(keys[i]));
    }
    if (track.partCount || !track.steps.empty()) clip.tracks.push_back(std::move(track));
}

bool ClipReading::ReadClip(Clips::Clip& clip, const Value& from) {
    if (!from.Is(Value::Kind::Record))
        return Problem(from, Text("a clip is a record, not ", from.KindName())), false;
    // Read before the tracks, wherever it stands in the file, because `Smoothen` needs it.
    if (const Value* loop = from.Find("loop")) FieldTraits<bool>::Read(clip.loop, *loop, *this);
    if (const Value* then = from.Find("then")) FieldTraits<std::string>::Read(clip.then, *then, *this);
    for (const auto& [object, tracks] : from.members) {
        // The remaining members are names of objects, so none of these three words can name one.
        if (object == "length" || object == "loop" || object == "then") continue;
        for (const auto& [word, keys] : tracks.members) ReadTrack(clip, object, word, keys);
    }
    // Comes last to win over the time of the latest key: keys up to 2 and a length of 3 give 3.
    if (const Value* length = from.Find("length")) FieldTraits<float>::Read(clip.length, *length, *this);
    return true;
}

} // namespace

const Clips::Clip* Clips::Find(std::string_view name) const {
    for (const Clip& clip : all)
        if (clip.name == name) return &clip;
    return nullptr;
}

Asset* Clips::Make(const std::string& path) {
    const std::string file = Text("animations/", path, ".json");
    const std::optional<std::string> text = Content::Read(file);
    if (!text) return nullptr;
    ClipReading reading(Content::Find(file));
    auto clips = std::make_unique<Clips>();
    try {
        const Value tree = Value::Parse(*text);
        for (const auto& [name, clip] : tree.members) {
            // Entered first, for `ReadClip` fills it in place; a record that is no clip is taken
            // out again.
            clips->all.push_back({name});
            if (!reading.ReadClip(clips->all.back(), clip)) clips->all.pop_back();
        }
    } catch (const BadText& bad) { Log::Error(Text(reading.file, ":", bad.line, ": ", bad.problem)); }
    // The caller takes ownership. Text that cannot be parsed gives an asset without clips, not
    // null as for an absent file.
    return clips.release();
}

// ---- at work ----

void ClipPlayer::Start(const Clips::Clip& clip, Object& root) {
    // What another clip was moving arrives, or it would hang in the air.
    for (Part& part : parts)
        if (part.object && part.track->channel == Clips::Channel::Move)
            ShowMove(part, part.track->parts[0].End());
    parts.clear();
    for (const Clips::Track& track : clip.tracks) {
        Part part{&track, track.object == "." ? Ref<Object>(&root) : root.Find(track.object), nullptr};
        if (!part.object) {
            Log::Warning(Text(root.Path(), ": the clip ", clip.name, " moves \"", track.object,
                              "\", which is not there"));
            continue;
        }
        // The scale noted when an object is first met stays for later clips. Otherwise a clip that
        // starts while another shows an object of scale 2 at half size would take 1 for its own.
        part.scale = scales.try_emplace(part.object.Get(), part.object->transform->Scale()).first->second;
        // Before `ValueNow`, which reads through the field found here.
        if (track.channel == Clips::Channel::Field || track.channel == Clips::Channel::Alpha) FindField(part);
        part.before = ValueNow(part);
        parts.push_back(part);
    }
}

// What the channel shows now, in the units of its keys, so that `Show` can blend from it. Moves
// and steps give zeros, which are not used.
std::array<float, 4> ClipPlayer::ValueNow(const Part& part) {
    const Clips::Track& track = *part.track;
    const Transform& transform = *part.object->transform;
    const auto* field = static_cast<const float*>(part.field);
    std::array<float, 4> now{};
    if (track.channel == Clips::Channel::At) {
        const Vec3 at = transform.LocalPosition();
        now = {at.x, at.y, at.z};
    } else if (track.channel == Clips::Channel::Turn) {
        const Vec3 angles = transform.LocalAngles();
        now = {track.partCount == 3 ? angles.x : angles.z, angles.y, angles.z};
        // At 350 degrees with a first key of 0, round(-350 / 360) = -1 turns 350 into -10, so the
        // blend covers 10 degrees.
        for (size_t k = 0; int(k) < track.partCount; ++k) // the short way round
            now[k] += 360 * std::round((track.parts[k].At(0) - now[k]) / 360);
    } else if (track.channel == Clips::Channel::Scale) {
        // Keys are factors of the noted scale: 1 where the object's own is 2 counts as 0.5. An own
        // scale of 0 allows no division and counts as 1.
        const auto times = [](float scale, float own) { return own != 0 ? scale / own : 1; };
        now = {times(transform.Scale().x, part.scale.x), times(transform.Scale().y, part.scale.y)};
    } else if (field && track.channel == Clips::Channel::Alpha) {
        now = {field[part.floats == 4 ? 3 : 0]};
    } else if (field) {
        std::copy_n(field, part.floats, now.begin());
    }
    return now;
}

void ClipPlayer::FindField(Part& part) {
    struct Finder : FieldVisitor {
        std::string_view wanted;
        void* field = nullptr;
        int floats = 0;
        void Visit(const char* name, void* at, const FieldType& type) override {
            if (name != wanted) return;
            // Only these types are taken, since the field is read and written as a row of floats.
            // A field of another type is treated as absent.
            floats = &type == &FieldTypeOf<float>()   ? 1
                     : &type == &FieldTypeOf<Vec2>()  ? 2
                     : &type == &FieldTypeOf<Vec3>()  ? 3
                     : &type == &FieldTypeOf<Color>() ? 4
                                                      : 0;
            if (floats) field = at;
        }
    } finder;
    const std::string& name = part.track->name;
    const bool isAlpha = part.track->channel == Clips::Channel::Alpha;
    const size_t dot = name.find('.');
    // For alpha, an `opacity` in any component wins over a `color`. Other tracks look for the same
    // name in both rounds, so the second adds nothing.
    for (std::string_view wanted : {std::string_view("opacity"), std::string_view("color")})
        for (Component* component : part.object->Components()) {
            if (finder.field) break;
            if (!isAlpha && component->GetClass().shortName != name.substr(0, dot)) continue;
            finder.wanted = isAlpha ? wanted : std::string_view(name).substr(dot + 1);
            component->GetClass().VisitFields(*component, finder);
            if (!finder.field) continue;
            part.component = component;
            part.field = finder.field;
            part.floats = finder.floats;
        }
    // The part stays in the list, but `Show` writes nothing for it, as it has no component.
    if (!part.field) Log::Warning(Text(part.object->Path(), " has no ", name, " to animate"));
}

static Vec3 MoveAt(const Clips::Track& track, float time) {
    const auto along = [&](int axis) {
        return axis < track.partCount ? track.parts[size_t(axis)].At(time) : 0;
    };
    return {along(0), along(1), along(2)};
}

void ClipPlayer::Rewind() {
    for (Part& part : parts) {
        // A move that begins aside has gone there once; going again in each round it would wander off.
        if (part.track->channel == Clips::Channel::Move) part.moved = MoveAt(*part.track, 0);
        // Forgets which step was shown, so that the first one is taken again in the new round.
        part.step = -1;
    }
}

void ClipPlayer::ShowMove(Part& part, float time) {
    const Vec3 to = MoveAt(*part.track, time);
    Transform& transform = *part.object->transform;
    // Adds only what has changed since the last time: from 3 to 5 it adds 2. Whatever else moves
    // the object meanwhile is kept.
    transform.SetLocalPosition(transform.LocalPosition() + to - part.moved);
    part.moved = to;
}

// `time` is the moment to show; `from` is where the stretch before it began, and only calls use
// it. A `share` of 0 gives the values noted at the start, 1 the clip's. Moves take no share.
void ClipPlayer::Show(float time, float from, float share) {
    for (size_t i = 0; i < parts.size(); ++i) { // a call may start another clip
        Part& part = parts[i];
        if (!part.object) continue;
        const Clips::Track& track = *part.track;
        float v[4];
        for (size_t k = 0; k < 4; ++k)
            v[k] = int(k) < track.partCount ? Mix(part.before[k], track.parts[k].At(time), share) : 0;
        Transform& transform = *part.object->transform;
        switch (track.channel) {
        case Clips::Channel::At:
            transform.SetLocalPosition(
                {v[0], v[1], track.partCount > 2 ? v[2] : transform.LocalPosition().z});
            break;
        case Clips::Channel::Move:
            ShowMove(part, time);
            break;
        case Clips::Channel::Turn:
            transform.SetLocalAngles(track.partCount == 3 ? Vec3(v[0], v[1], v[2]) : Vec3(0, 0, v[0]));
            break;
        case Clips::Channel::Scale:
            transform.SetScale(part.scale *
                               (track.partCount == 1 ? Vec3(v[0], v[0], v[0]) : Vec3(v[0], v[1], 1)));
            break;
        case Clips::Channel::Alpha:
            // A colour's alpha is its fourth float; an opacity is a single one.
            if (part.component) static_cast<float*>(part.field)[part.floats == 4 ? 3 : 0] = v[0];
            break;
        case Clips::Channel::Field:
            if (!part.component) break;
            // No more than both have: three numbers for a `Vec2` write two, and one number for a
            // `Color` writes its first part alone.
            std::copy_n(v, std::min(part.floats, track.partCount), static_cast<float*>(part.field));
            transform.MarkStale(); // others may hang on the edge of a rectangle that grows
            break;
        case Clips::Channel::Active:
        case Clips::Channel::Picture:
        case Clips::Channel::Order: {
            // Finds the last step at or before `time`, which needs the steps in order of time.
            // With steps at 0, 1 and 2, time 1.5 gives index 1.
            int now = -1;
            while (now + 1 < int(track.steps.size()) && track.steps[size_t(now + 1)].first <= time) ++now;
            // Done once when the step changes, not at each call of `Show`, so what other code sets
            // in between stays. Steps that were leapt over are left out, unlike calls.
            if (now >= 0 && now != std::exchange(part.step, now))
                DoStep(part, track.steps[size_t(now)].second);
            break;
        }
        case Clips::Channel::Call:
            for (const auto& [when, call] : std::vector(track.steps)) {
                // A call on the border belongs to the earlier stretch: one at 1 is due from 0.9 to
                // 1, but not again from 1 to 1.1. One at 0 needs a `from` below 0.
                if (when <= from || when > time) continue;
                DoStep(part, call);
                // Once a call has started another clip, `part` and `track` no longer belong to
                // what plays, so the rest is dropped.
                if (i >= parts.size() || parts[i].track != &track) return;
            }
            break;
        }
    }
}

/// "Class.Operation", or "Operation" of the first component that has it. As in scene files, the object offers
/// "SetActive" and each component "Class.SetEnabled".
static std::pair<Tracked*, const Operation*> FindCall(Object& object, std::string_view text) {
    static const Operation setActive = OperationOf<&Object::SetActive>("SetActive");
    static const Operation setEnabled = OperationOf<&Component::SetEnabled>("SetEnabled");
    // The object comes before its components, so a component's own operation of this name is
    // reached only with its class in front.
    if (text == setActive.name) return {&object, &setActive};
    const size_t dot = text.find('.');
    const bool namesClass = dot != text.npos;
    const std::string_view name = namesClass ? text.substr(dot + 1) : text;
    for (Component* component : object.Components()) {
        if (namesClass && component->GetClass().shortName != text.substr(0, dot)) continue;
        if (namesClass && name == setEnabled.name) return {component, &setEnabled};
        if (const Operation* operation = component->GetClass().FindOperation(name))
            return {component, operation};
    }
    return {};
}

/// `step` is [time, name of the operation, constant].
static void DoCall(Object& object, const Value& step, Reading& reading) {
    // `ReadTrack` lets only entries of two items or more through, so this one exists.
    const std::string& name = step.items[1].text;
    const auto [target, operation] = FindCall(object, name);
    if (!operation) return reading.Problem(step, Text("no operation \"", name, "\" here"));
    const bool hasConstant = step.items.size() > 2;
    if (!hasConstant && !operation->takes.empty()) return reading.Problem(step, Text(name, " needs a value"));
    // When the constant cannot be bound, the result is empty and nothing is called.
    if (const auto call = operation->bind(hasConstant ? step.items[2] : Value(), reading))
        Guarded(target, "a clip's call", [&] { call(*target); });
}

void ClipPlayer::DoStep(Part& part, const Value& value) {
    ClipReading reading(part.object->Path());
    Object& object = *part.object;
    switch (part.track->channel) {
    case Clips::Channel::Active:
        return object.SetActive(value.flag);
    case Clips::Channel::Order:
        if (Ref<Sorted> sorted = object.Get<Sorted>()) sorted->SetOrder(int(value.integer));
        return;
    case Clips::Channel::Picture:
        // Each component that has the operation gets the picture, not just the first.
        for (Component* component : object.Components()) // pictures of the world and of the UI alike
            if (const Operation* setSprite = component->GetClass().FindOperation("SetSprite"))
                if (const auto call = setSprite->bind(value, reading)) call(*component);
        return;
    case Clips::Channel::Call:
        return DoCall(object, value, reading);
    default:
        return;
    }
}

} // namespace Engine
