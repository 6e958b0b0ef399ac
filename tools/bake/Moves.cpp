#include "Moves.h"
#include "Curve.h"
#include "Kit.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/data/Value.h"

#include <set>

using Engine::BadText;
using Engine::PerView;
using Engine::RigAnimation;
using Engine::Text;
using Engine::Value;
using Engine::Vec2;

namespace Bake {
namespace {

/// What of a bone moves. Values are as drawn: y down, clockwise, relative to the pose at rest.
enum class Part { Turn, X, Y, ScaleX, ScaleY };
constexpr std::string_view partNames[] = {"", ".x", ".y", ".sx", ".sy"};
constexpr bool Multiplies(Part part) { return part >= Part::ScaleX; }
constexpr double Neutral(Part part) { return Multiplies(part) ? 1 : 0; }

using Channel = std::pair<int, Part>; // of a bone
using Pose = PerView<std::map<Channel, double>>;

struct Move {
    double length = 0;
    bool loop = false, partOnly = false;
    std::vector<Value> with; // as it is written
    Value keys;
    FIELDS(length, loop, Engine::As(partOnly, "part"), with, keys)

    PerView<std::map<Channel, Curve>> curves;
    std::vector<RigAnimation::Show> shows;
    std::vector<RigAnimation::Order> overs; // their numbers are sums of `ArmOver`
    std::vector<RigAnimation::Event> events;
};

/// Another move that is played along.
struct Along {
    std::string move;
    double at = 0, amount = 1;
    bool swap = false;

    FIELDS(move, at, amount, swap)
};

/// What a list holds. One value alone is a list of one.
std::vector<Value> ItemsOf(const Value& value) {
    return value.Is(Value::Kind::List) ? value.items : std::vector{value};
}

/// Keeps the list in order of time; of two at the same time the later one counts.
template <class Moment> void Insert(std::vector<Moment>& moments, Moment moment) {
    auto place = std::upper_bound(moments.begin(), moments.end(), moment.time,
                                  [](float time, const Moment& other) { return time < other.time; });
    moments.insert(place, std::move(moment));
}

class Moves {
public:
    Moves(Engine::Rig& rig, const std::vector<std::filesystem::path>& files, Facing facing, bool hasAllSkins)
        : rig(rig), facing(facing), hasAllSkins(hasAllSkins) {
        const int before = Warnings();
        for (const std::filesystem::path& file : files) {
            Try(file, 0, [&] {
                const Value table = Value::Parse(ReadFile(file));
                for (const auto& [name, value] : table.members) {
                    auto& texts = file.stem() == "poses" ? poseTexts : moveTexts;
                    if (!texts.emplace(name, Source{file, value}).second)
                        Warn(file, value.line, Text("there already is a \"", name, "\""));
                }
            });
        }
        hasAllTexts = Warnings() == before;
        for (size_t i = 0; i < rig.bones.size(); ++i) boneNames.push_back(rig.bones[i].name);
        for (auto& [name, source] : poseTexts) try {
                WholePose(source.value);
            } catch (const BadText& fault) {
                Warn(source.file, fault.line, Text(name, ": ", fault.problem));
                source.value = {};
            }
    }

    void AddAll() {
        for (const auto& [name, source] : moveTexts) {
            const Move* move = Find(name);
            if (move && !move->partOnly) Add(name, *move);
        }
    }

private:
    struct Source {
        std::filesystem::path file;
        Value value;
    };

    /// None when there is no such move. One that cannot be understood is named once, and empty.
    const Move* Find(const std::string& name) {
        auto text = moveTexts.find(name);
        if (text == moveTexts.end()) return nullptr;
        auto [known, isNew] = moves.try_emplace(name); // empty while it is read, so a circle ends here
        if (isNew) {
            const auto& [file, value] = text->second;
            try {
                known->second = std::make_unique<Move>(Read(value));
            } catch (const BadText& fault) {
                if (hasAllTexts) Warn(file, fault.line, Text(name, ": ", fault.problem));
                known->second = std::make_unique<Move>(); // others go on without it
                known->second->partOnly = true;
            }
        }
        return known->second.get();
    }

    Move Read(const Value& value) {
        Move move;
        Fill(move, value);
        if (!value.Find("length") && !move.keys.members.empty())
            move.length = std::strtod(move.keys.members.back().first.c_str(), nullptr);
        if (!(move.length > 0.01 && move.length < 600))
            throw BadText{value.line, "a length from 0.01 to 600 s is needed"};
        for (const Value& other : move.with) AddPart(other, move);
        ReadKeys(move.keys, move); // after the others, so that its own pictures win
        return move;
    }

    void ReadKeys(const Value& keys, Move& move) {
        PerView<std::map<Channel, std::vector<Curve::Key>>> found;
        std::map<double, const Value*> byTime;
        for (const auto& [time, key] : keys.members) {
            char* end;
            double seconds = std::strtod(time.c_str(), &end);
            if (end == time.c_str() || *end || seconds < 0 || seconds > move.length)
                throw BadText{key.line, Text("no time within the move: \"", time, "\"")};
            if (!byTime.emplace(seconds, &key).second)
                throw BadText{key.line, Text("there already is a key at ", time)};
        }
        for (const auto& [time, key] : byTime) {
            const Pose pose = WholePose(*key);
            Curve::Ease ease = Curve::Ease::Smooth;
            for (const auto& [name, value] : key->members) {
                if (name == "ease")
                    ease = EaseOf(value);
                else if (name == "show")
                    ReadShow(value, time, move);
                else if (name == "over")
                    ReadOver(value, time, move);
                else if (name == "event")
                    Insert(move.events, {float(time), value.text});
            }
            for (int view = 0; view < Engine::maxViews; ++view)
                for (const auto& [channel, value] : pose[view])
                    found[view][channel].push_back({time, value, ease});
        }
        for (int view = 0; view < Engine::maxViews; ++view)
            for (auto& [channel, list] : found[view])
                AddCurve(move, view, channel, Curve::Through(std::move(list), move.length, move.loop));
    }

    static void AddCurve(Move& move, int view, Channel channel, const Curve& curve) {
        auto [known, isNew] = move.curves[view].try_emplace(channel, curve);
        if (isNew) return;
        Curve& sum = known->second;
        sum = Multiplies(channel.second) ? sum.Times(curve) : sum.Plus(curve);
    }

    /// Bones among the members of a key or pose; the other members of a key are skipped.
    void ReadPose(const Value& from, Pose& pose) {
        static const std::set<std::string, std::less<>> others{"pose", "ease", "show", "over", "event"};
        for (const auto& [name, value] : from.members) {
            if (others.contains(name)) continue;
            size_t dot = std::min(name.find('.'), name.size());
            auto part = std::find(std::begin(partNames), std::end(partNames), name.substr(dot));
            int bone = rig.FindBone(name.substr(0, dot));
            if (bone < 0 || part == std::end(partNames)) {
                throw BadText{value.line, Text("no bone \"", name, "\"",
                                               Engine::DidYouMean(name.substr(0, dot), boneNames))};
            }
            const std::vector<Value> numbers = ItemsOf(value);
            const auto isNumber = [](const Value& one) { return one.Is(Value::Kind::Number); };
            if (numbers.empty() || numbers.size() > Engine::maxViews ||
                !std::ranges::all_of(numbers, isNumber))
                throw BadText{value.line, Text(name, " needs a number, or one for each view")};
            for (int view = 0; view < Engine::maxViews; ++view)
                pose[view][{bone, Part(part - partNames)}] = (view ? numbers.back() : numbers.front()).number;
        }
    }

    /// What stands beside the name of another pose wins over it.
    Pose WholePose(const Value& text, int depth = 0) {
        Pose pose;
        if (const Value* names = text.Find("pose")) pose = NamedPose(*names, depth);
        ReadPose(text, pose);
        return pose;
    }

    Pose NamedPose(const Value& names, int depth) {
        constexpr int deepest = 9;
        Pose sum;
        for (const Value& name : ItemsOf(names)) {
            auto found = poseTexts.find(name.text);
            if (found == poseTexts.end()) throw BadText{name.line, Text("no pose \"", name.text, "\"")};
            if (depth == deepest) throw BadText{name.line, Text(name.text, " is in itself")};
            const Pose pose = WholePose(found->second.value, depth + 1);
            for (int view = 0; view < Engine::maxViews; ++view)
                for (const auto& [channel, value] : pose[view]) {
                    auto [known, isNew] = sum[view].try_emplace(channel, value);
                    if (!isNew)
                        known->second =
                            Multiplies(channel.second) ? known->second * value : known->second + value;
                }
        }
        return sum;
    }

    static Curve::Ease EaseOf(const Value& value) {
        static constexpr std::string_view names[] = {"smooth", "linear", "in", "out", "back", "hold"};
        auto found = std::find(std::begin(names), std::end(names), value.text);
        if (found == std::end(names)) throw BadText{value.line, Text("no ease \"", value.text, "\"")};
        return Curve::Ease(found - names);
    }

    void ReadShow(const Value& value, double time, Move& move) {
        for (const auto& [name, picture] : value.members) {
            int slot = rig.FindSlot(name);
            if (slot < 0) throw BadText{picture.line, Text("no slot \"", name, "\"")};
            std::string placeholder = picture.Is(Value::Kind::None) ? "none"
                                      : picture.text.empty()        ? ""
                                                                    : Text(name, ".", picture.text);
            const auto hasIt = [&](const auto& skin) { return skin->Find(slot, placeholder); };
            if (hasAllSkins && !picture.text.empty() && std::ranges::none_of(rig.skins, hasIt))
                throw BadText{picture.line, Text("nothing has a picture \"", placeholder, "\"")};
            Insert(move.shows, {float(time), slot, placeholder});
        }
    }

    void ReadOver(const Value& value, double time, Move& move) const {
        if (rig.orders[0].size() < armOrders)
            throw BadText{value.line, "only dolls have arms to draw \"over\""};
        int arms = 0;
        for (const Value& arm : ItemsOf(value)) {
            if (arm.text != "l" && arm.text != "r") throw BadText{arm.line, "\"over\" needs \"l\" or \"r\""};
            arms |= arm.text == "l" ? LeftOver : RightOver;
        }
        Insert(move.overs, {float(time), arms});
    }

    void AddPart(const Value& value, Move& move) {
        Along along{value.text};
        if (along.move.empty()) Fill(along, value);
        const auto& [name, at, amount, swapped] = along;
        const Move* part = Find(name);
        if (!part) throw BadText{value.line, Text("no move \"", name, "\" that could be played along")};
        int times = part->loop ? std::max(1, int(std::lround(move.length / part->length))) : 1;

        for (int view = 0; view < Engine::maxViews; ++view)
            for (const auto& [channel, curve] : part->curves[view]) {
                auto [bone, what] = channel;
                Curve fitted =
                    part->loop ? curve.Repeated(times, at, move.length) : curve.Once(at, move.length);
                // From the front the other side is a mirror image; from the side both arms swing the same
                // way.
                bool mirrored = swapped && view == 0 && (what == Part::Turn || what == Part::X);
                fitted = fitted.Amount(mirrored ? -amount : amount, Neutral(what));
                Channel target{swapped ? OtherSide(rig.bones, bone) : bone, what};
                AddCurve(move, view, target, fitted);
            }

        double stretch = part->loop ? move.length / times / part->length : 1;
        auto moments = [&](double time, auto add) {
            for (int i = 0; i < times; ++i) {
                double when = time * stretch + at + i * move.length / times;
                if (part->loop) when = std::fmod(when, move.length);
                if (when <= move.length) add(float(when));
            }
        };
        for (const auto& show : part->shows)
            moments(show.time, [&](float when) {
                int slot = swapped ? OtherSide(rig.slots, show.slot) : show.slot;
                std::string placeholder = show.placeholder;
                if (slot != show.slot && placeholder.starts_with(rig.slots[show.slot].name))
                    placeholder.replace(0, rig.slots[show.slot].name.size(), rig.slots[slot].name);
                Insert(move.shows, {when, slot, placeholder});
            });
        for (auto [time, arms] : part->overs)
            moments(time, [&](float when) {
                Insert(move.overs, {when, swapped ? (arms >> 1 | (arms & 1) << 1) : arms});
            });
        for (const auto& event : part->events)
            moments(event.time, [&](float when) { Insert(move.events, {when, event.name}); });
    }

    /// The right hand for the left one; what stands in the middle stays.
    template <class Thing> static int OtherSide(const std::vector<Thing>& things, int number) {
        std::string name = things[number].name;
        if (name.ends_with("_l"))
            name.back() = 'r';
        else if (name.ends_with("_r"))
            name.back() = 'l';
        for (size_t i = 0; i < things.size(); ++i)
            if (things[i].name == name) return int(i);
        return number;
    }

    void Add(const std::string& name, const Move& move) {
        RigAnimation& animation = rig.animations.emplace_back();
        animation.name = name;
        animation.length = float(move.length);
        animation.shows = move.shows;
        animation.orders = move.overs;
        animation.events = move.events;
        if (move.loop) CarryOverTheSeam(animation);
        for (int view = 0; view < Engine::maxViews; ++view)
            for (int bone = 0; bone < int(rig.bones.size()); ++bone) {
                auto& curves = animation.curves[view];
                AddCurve(curves, move, view, bone, RigAnimation::Channel::Turn, Part::Turn, Part::Turn,
                         {TurnInWorld(1, facing), 0});
                AddCurve(curves, move, view, bone, RigAnimation::Channel::Move, Part::X, Part::Y,
                         InWorld({1, 1}, facing));
                AddCurve(curves, move, view, bone, RigAnimation::Channel::Scale, Part::ScaleX, Part::ScaleY,
                         {1, 1});
            }
    }

    /// What a loop shows at its end it also shows when it starts again.
    static void CarryOverTheSeam(RigAnimation& animation) {
        std::map<int, std::string> last;
        for (const auto& show : animation.shows) last[show.slot] = show.placeholder;
        for (const auto& show : animation.shows)
            if (show.time == 0) last.erase(show.slot);
        for (const auto& [slot, placeholder] : last)
            if (!placeholder.empty()) animation.shows.insert(animation.shows.begin(), {0, slot, placeholder});
        if (!animation.orders.empty() && animation.orders.front().time > 0)
            animation.orders.insert(animation.orders.begin(), {0, animation.orders.back().order});
    }

    /// `factor` turns values as they are drawn into the game's.
    static void AddCurve(std::vector<RigAnimation::Curve>& curves, const Move& move, int view, int bone,
                         RigAnimation::Channel channel, Part xPart, Part yPart, Vec2 factor) {
        auto curveOf = [&](Part part) {
            auto found = move.curves[view].find({bone, part});
            return found == move.curves[view].end() ? Curve::Constant(Neutral(part), move.length)
                                                    : found->second;
        };
        Curve x = curveOf(xPart), y = curveOf(yPart);
        if (x.IsConstant(Neutral(xPart)) && y.IsConstant(Neutral(yPart))) return;
        // Adding nothing gives both the same pieces.
        Curve none = Curve::Constant(0, move.length), cutX = x.Plus(y.Amount(0, 0)),
              cutY = y.Plus(x.Amount(0, 0)).Plus(none);

        RigAnimation::Curve& curve = curves.emplace_back(bone, channel);
        auto add = [&](double time, Vec2 value, Vec2 slope) {
            RigAnimation::Key key{float(time),
                                  {value.x * factor.x, value.y * factor.y},
                                  {slope.x * factor.x, slope.y * factor.y}};
            if (!curve.keys.empty()) {
                const RigAnimation::Key& last = curve.keys.back();
                bool same =
                    (last.value - key.value).Length() < 1e-4f && (last.slope - key.slope).Length() < 1e-3f;
                if (same && (last.time == key.time)) return;
            }
            curve.keys.push_back(key);
        };
        for (size_t i = 0; i < cutX.pieces.size(); ++i) {
            const Curve::Piece &a = cutX.pieces[i], &b = cutY.pieces[i];
            add(a.from, {float(a.start), float(b.start)}, {float(a.startSlope), float(b.startSlope)});
            add(a.to, {float(a.end), float(b.end)}, {float(a.endSlope), float(b.endSlope)});
        }
        bool still = std::all_of(curve.keys.begin(), curve.keys.end(), [&](const RigAnimation::Key& key) {
            return key.value == curve.keys[0].value && key.slope == Vec2{};
        });
        if (still) curve.keys.resize(1);
    }

    Engine::Rig& rig;
    Facing facing;
    bool hasAllSkins, hasAllTexts; // if not, a move may rightly use what isn't there
    std::map<std::string, Source> poseTexts, moveTexts;
    std::map<std::string, std::unique_ptr<Move>> moves;
    std::vector<std::string> boneNames;
};

} // namespace

void AddMoves(Engine::Rig& rig, const std::vector<std::filesystem::path>& files, Facing facing,
              bool hasAllSkins) {
    Moves(rig, files, facing, hasAllSkins).AddAll();
}

} // namespace Bake
