#include "engine/draw/Atlas.h"

#include "engine/device/BusyTime.h"
#include "engine/draw/LookAhead.h"
#include "engine/home/Threads.h"

#include <span>

namespace Engine {

using AtlasPixels::Padded, AtlasPixels::grain, AtlasPixels::rim;

namespace {

constexpr int mostAtStart = 7; // layers; a club shows no more than these hold in minutes of play
constexpr int wasteful = 3;    // an array is made smaller only for a scene that needs so many times less
constexpr int mostMoved = 3'000'000;     // pixels in view that may be decoded again to make room
constexpr int tidyEvery = 30;            // frames
constexpr int sharpenedAtOnce = 300'000; // pixels, in a frame
constexpr int decoders = 4;              // threads
constexpr int uploadsAtOnce = 400'000;   // pixels for each layer past the first: a small share of the array
constexpr int worthAThread = 200'000;    // pixels
constexpr int stripPixels = 100'000;

struct State {
    FreeRoom room{Atlas::side};
    std::vector<Picture*> placed;
    std::vector<Picture*> homeless; ///< in view, and without a place
    std::vector<std::shared_ptr<Picture>> retired, retiredBefore;
    int layers = 0;       ///< none until a scene's first pictures are known
    int formerLayers = 0; ///< of the scene before
    int64_t loaded = 0;   ///< pixels, in view or not
    int emptied = -1;     ///< the layer from which pictures wait to be copied
    int64_t crowd = 0;    ///< pixels that were in view when some had to be reduced for it
};
State& Here() {
    static State& state = *new State; // pictures in other statics may outlive any order of destruction
    return state;
}

int AreaOf(const Picture& picture, int reduced) {
    return Padded(picture.width, reduced) * Padded(picture.height, reduced);
}

struct Planned {
    Picture* picture;
    int reduced;
    int Area() const { return AreaOf(*picture, reduced); }
};

/// Halves the first ones until a tenth of the room is saved. False when none can get smaller.
bool Shrink(std::vector<Planned>& largestFirst) {
    int64_t all = 0, saved = 0;
    for (const Planned& one : largestFirst) all += one.Area();
    for (Planned& one : largestFirst) {
        const int gain = one.Area() - AreaOf(*one.picture, one.reduced * 2);
        if (gain > 0) one.reduced *= 2;
        if ((saved += gain) > all / 10) break;
    }
    return saved > 0;
}

/// Orders and reduces the pictures so that they fit. One layer stays free for what comes into view next.
/// False when they fitted as they were.
bool Fit(std::vector<Planned>& plan) {
    auto fits = [&] {
        std::ranges::stable_sort(plan, std::greater(), &Planned::Area);
        FreeRoom room(Atlas::side);
        return std::ranges::all_of(plan, [&](const Planned& one) {
            return room
                .Take(Padded(one.picture->width, one.reduced), Padded(one.picture->height, one.reduced),
                      Atlas::mostLayers - 1)
                .has_value();
        });
    };
    bool isReduced = false;
    while (!fits() && Shrink(plan)) isReduced = true;
    return isReduced;
}

} // namespace

/// What has changed, or of much the first strip: the others follow, in the same memory.
Atlas::Upload Atlas::NextStripOf(PixelPicture& picture) {
    // A change at the picture's edge is repeated in the rim.
    const auto from = [](int at) { return at == 0 ? 0 : (at + rim) / grain * grain; };
    const auto to = [](int at, int end) {
        return at == end ? Padded(end) : (at + rim + grain - 1) / grain * grain;
    };
    Picture::Part part = picture.changed.value_or(Picture::Part{0, 0, picture.width, picture.height});
    const int end = part.top + std::max(stripPixels / std::max(part.right - part.left, 1), grain);
    if (end < part.bottom) {
        picture.changed = {part.left, end, part.right, part.bottom};
        picture.waits = true;
        part.bottom = end;
    }
    const Picture::Part box{from(part.left), from(part.top), to(part.right, picture.width),
                            to(part.bottom, picture.height)};
    return {picture.layer,
            picture.x - rim + box.left,
            picture.y - rim + box.top,
            box.right - box.left,
            box.bottom - box.top,
            AtlasPixels::Cut(picture.bytes.data(), picture.width, picture.height, box)};
}

void Atlas::BeginFrame() {
    State& here = Here();
    ++frame;
    here.retiredBefore = std::move(here.retired);
    here.retired.clear();
    if (frame % tidyEvery == 0) Tidy();
}

void Atlas::StartAnew(int64_t pixels) {
    State& here = Here();
    while (!here.placed.empty()) {
        here.placed.back()->isShownLarge = false;
        Remove(*here.placed.back());
    }
    here.retired.clear(); // else the new scene would take them for its own
    here.retiredBefore.clear();
    here.crowd = 0;
    here.loaded = pixels;
    here.formerLayers = pixels > 0 ? LayerCount() : 0;
    here.layers = 0;
}

/// `share` of the pixels in view is kept. What is loaded besides will be shown about as large.
void Atlas::SizeForScene(double share) {
    State& here = Here();
    const double pixels = double(here.loaded) * share;
    here.layers = std::clamp(int(std::ceil(pixels / (side * side))), 1, mostAtStart);
    if (here.layers <= here.formerLayers && here.formerLayers < here.layers * wasteful)
        here.layers = here.formerLayers;
}

/// Notices when a crowd has gone, for which pictures were reduced.
void Atlas::Tidy() {
    State& here = Here();
    if (here.crowd == 0) return;
    int64_t inView = 0;
    for (const Picture* picture : here.placed)
        if (frame - picture->lastUsed <= 1) inView += AreaOf(*picture, ReductionFor(*picture));
    if (inView < here.crowd * 3 / 4) here.crowd = 0;
}

int Atlas::ReductionFor(const Picture& picture) {
    int reduced = picture.isShownLarge || picture.mayChange || isCoarse ? 1 : 2;
    while (std::max(picture.width, picture.height) / reduced > largest) reduced *= 2;
    return reduced;
}

/// As its pixels are at hand: what was got ready at half size is shown so until `Sharpen` has all of them.
int Atlas::ReductionNow(const Picture& picture) {
    if (picture.former) return picture.former->reduced;
    std::lock_guard lock(Picture::readyLock);
    return picture.ready ? picture.readyReduced : ReductionFor(picture);
}

bool Atlas::PlaceAnew(Picture& picture) {
    const int before = std::exchange(picture.lastUsed, frame);
    const bool isKnown = before == frame;
    picture.wasSeen = before == frame - 1;
    if (picture.layer >= 0) return true;
    if (isKnown || picture.width <= 0 || picture.height <= 0) return false;
    picture.former.reset();
    if (PutInPlaceOfUnused(picture)) return true;
    Here().homeless.push_back(&picture);
    return false;
}

bool Atlas::Put(Picture& picture, int reduced, int layers) {
    const std::optional<FreeRoom::Box> box =
        Here().room.Take(Padded(picture.width, reduced), Padded(picture.height, reduced), layers);
    if (!box) return false;
    picture.layer = int16_t(box->sheet);
    picture.x = int16_t(box->x + rim);
    picture.y = int16_t(box->y + rim);
    picture.reduced = int16_t(reduced);
    constexpr float part = 1.f / Atlas::side;
    picture.start = Vec2(float(picture.x), float(picture.y)) * part;
    picture.pixel = part / float(reduced);
    picture.waits = picture.isPlaced = true;
    picture.isWanted = false;
    picture.changed.reset();
    Here().placed.push_back(&picture);
    return true;
}

/// The longest unseen go, but only from the layer in which that first makes room, and none if it makes none.
/// What the last frame showed stays: this one may not have come to it yet.
bool Atlas::PutInPlaceOfUnused(Picture& picture) {
    const int reduced = ReductionNow(picture), layers = Here().layers;
    if (Put(picture, reduced, layers)) return true;
    std::vector<Picture*> unused;
    for (Picture* other : Here().placed)
        if (frame - other->lastUsed > 1) unused.push_back(other);
    std::ranges::stable_sort(unused, {}, &Picture::lastUsed);
    FreeRoom trial = Here().room;
    const auto last = std::ranges::find_if(unused, [&](const Picture* other) {
        trial.GiveBack(BoxOf(*other));
        return trial.Take(Padded(picture.width, reduced), Padded(picture.height, reduced), layers)
            .has_value();
    });
    if (last == unused.end()) return false;
    const int layer = (*last)->layer;
    for (Picture* other : std::span(unused.begin(), last + 1))
        if (other->layer == layer) GiveWay(*other);
    return Put(picture, reduced, layers);
}

/// A countdown comes again: half of its pixels are got ready as for the first time.
void Atlas::GiveWay(Picture& picture) {
    Remove(picture);
    if (!LookAhead::IsForeseen(picture)) return;
    picture.isShownLarge = false;
    LookAhead::Want(picture);
}

bool Atlas::MakeRoom(bool forPhoto) {
    const BusyTime busy(BusyTime::Pictures);
    State& here = Here();
    const bool isSharper = Sharpen(forPhoto);
    if (here.homeless.empty()) return isSharper;
    if (forPhoto)
        for (Picture* picture : here.homeless) picture->ForgetBlurred();
    const bool isWorthKeeping = IsAnyUploaded();
    if (isWorthKeeping) ClearALayer();
    if (!isWorthKeeping || !PlaceHomeless()) PackAnew();
    return true;
}

/// Whether it can get sharp without a wait; else another thread begins with it.
bool Atlas::IsSharpReady(Picture& picture) {
    if (!LookAhead::isOn || picture.mayChange) return true;
    if (picture.waits) return false; // first it is shown as it is
    {
        std::lock_guard lock(Picture::readyLock);
        if (picture.ready && picture.readyReduced <= ReductionFor(picture)) return true;
    }
    if (!std::exchange(picture.isWanted, true)) LookAhead::Want(picture);
    return false;
}

/// Gives pictures that are shown larger now all their pixels.
bool Atlas::Sharpen(bool allAtOnce) {
    State& here = Here();
    if (here.crowd > 0) return false;
    int pixels = 0;
    std::vector<Picture*> blurred;
    for (Picture* picture : here.placed) {
        if (picture->lastUsed != frame || picture->reduced <= ReductionFor(*picture)) continue;
        if (!allAtOnce && !IsSharpReady(*picture)) continue;
        blurred.push_back(picture);
        pixels += AreaOf(*picture, 1);
        if (!allAtOnce && pixels >= sharpenedAtOnce) break;
    }
    for (Picture* picture : blurred) {
        Remove(*picture);
        picture->ForgetBlurred();
        if (!PutInPlaceOfUnused(*picture)) here.homeless.push_back(picture);
    }
    return !blurred.empty();
}

/// A large picture finds no place once small ones that are in view lie about in all layers. Where these are
/// fewest they become homeless too: to copy them costs far less than a larger array.
void Atlas::ClearALayer() {
    State& here = Here();
    std::vector<int> inView(size_t(here.layers));
    for (const Picture* picture : here.placed)
        if (frame - picture->lastUsed <= 1)
            inView[size_t(picture->layer)] += AreaOf(*picture, picture->reduced);
    const auto emptiest = std::ranges::min_element(inView);
    if (*emptiest > mostMoved) return;
    const int layer = int(emptiest - inView.begin());
    for (Picture* picture : std::vector(here.placed)) {
        if (picture->layer != layer) continue;
        const Picture::Spot spot{layer, picture->x, picture->y, picture->reduced};
        const bool canMove = !picture->waits && (here.emptied < 0 || here.emptied == layer);
        if (picture->lastUsed != frame) {
            GiveWay(*picture);
            continue;
        }
        Remove(*picture);
        here.homeless.push_back(picture);
        if (!canMove) continue;
        picture->former = spot;
        here.emptied = layer;
    }
}

/// In further layers if need be. False at the array's limit.
bool Atlas::PlaceHomeless() {
    State& here = Here();
    std::ranges::stable_sort(here.homeless, {}, [](const Picture* one) { return AreaOf(*one, 1); });
    for (; !here.homeless.empty(); here.homeless.pop_back()) {
        Picture& largest = *here.homeless.back();
        if (!PutInPlaceOfUnused(largest) && !Put(largest, ReductionNow(largest), mostLayers)) return false;
        here.layers = std::max(here.layers, here.room.SheetCount());
    }
    return true;
}

/// Packs tightest, but all that is in view has to be decoded again.
void Atlas::PackAnew() {
    State& here = Here();
    std::vector<Picture*> all = std::exchange(here.homeless, {});
    all.insert(all.end(), here.placed.begin(), here.placed.end());
    std::vector<Planned> plan;
    int64_t own = 0, kept = 0; // pixels
    for (Picture* picture : all) {
        Remove(*picture);
        if (picture->lastUsed != frame) continue;
        own += AreaOf(*picture, 1);
        kept += plan.emplace_back(Planned{picture, ReductionFor(*picture)}).Area();
    }
    here.crowd = Fit(plan) ? kept : 0;
    for (const Planned& one : plan) Put(*one.picture, one.reduced, mostLayers);
    if (here.layers == 0 && own > 0) SizeForScene(double(kept) / double(own));
    here.layers = std::max(here.layers, here.room.SheetCount());
}

FreeRoom::Box Atlas::BoxOf(const Picture& picture) {
    return {picture.layer, picture.x - rim, picture.y - rim, Padded(picture.width, picture.reduced),
            Padded(picture.height, picture.reduced)};
}

void Atlas::Remove(Picture& picture) {
    State& here = Here();
    if (picture.lastUsed >= 0) std::erase(here.homeless, &picture);
    if (picture.layer < 0) return;
    here.room.GiveBack(BoxOf(picture));
    picture.layer = -1;
    picture.waits = picture.isPlaced = picture.isWanted = false;
    picture.former.reset();
    std::erase(here.placed, &picture);
}

void Atlas::Retire(std::shared_ptr<Picture> picture) {
    if (picture && picture->layer >= 0) Here().retired.push_back(std::move(picture));
}

std::vector<Atlas::Move> Atlas::TakeMoves() {
    if (std::exchange(Here().emptied, -1) < 0) return {};
    std::vector<std::pair<Picture*, Move>> found;
    for (Picture* picture : Here().placed) {
        const std::optional<Picture::Spot> from = std::exchange(picture->former, std::nullopt);
        if (!from || from->reduced != picture->reduced) continue;
        const FreeRoom::Box box = BoxOf(*picture);
        found.push_back({picture,
                         {from->layer, from->x - rim, from->y - rim, 0, 0, box.sheet, box.x, box.y, box.width,
                          box.height}});
    }
    // The copies stand in rows, the highest first.
    std::ranges::stable_sort(found, std::greater(), [](const auto& one) { return one.second.height; });
    std::vector<Move> moves;
    int x = 0, y = 0, next = 0;
    for (auto& [picture, move] : found) {
        if (x + move.width > side) x = 0, y = next;
        if (x == 0) next = y + move.height;
        if (next > side) break; // the others are decoded again
        move.copyX = std::exchange(x, x + move.width);
        move.copyY = y;
        moves.push_back(move);
        picture->waits = false;
    }
    return moves;
}

std::vector<Atlas::Upload> Atlas::TakeUploads() {
    const BusyTime busy(BusyTime::Pictures);
    State& here = Here();
    std::vector<Picture*> waiting;
    if (isDark) std::ranges::stable_partition(here.placed, &Picture::wasSeen);
    const int portion = uploadsAtOnce * (isDark ? 1 : std::max(here.layers - 1, 1));
    int pixels = 0, toDecode = 0;
    for (Picture* picture : here.placed) {
        if (!picture->waits || frame - picture->lastUsed > 1) continue;
        waiting.push_back(picture);
        toDecode += AreaOf(*picture, 1); // all, even of what is kept at half size
        if ((pixels += AreaOf(*picture, picture->reduced)) >= portion) break;
    }
    if (waiting.empty()) return {};
    std::vector<Upload> uploads(waiting.size());
    std::atomic<size_t> next = 0;
    auto work = [&] {
        for (size_t i; (i = next++) < waiting.size();) {
            Picture& picture = *waiting[i];
            picture.waits = false;
            if (picture.changed || (picture.mayChange && picture.reduced == 1)) { // its pixels are at hand
                uploads[i] = NextStripOf(static_cast<PixelPicture&>(picture));
                continue;
            }
            std::shared_ptr<std::vector<uint8_t>> pixels;
            {
                std::lock_guard lock(Picture::readyLock);
                if (picture.readyReduced == picture.reduced) pixels = std::move(picture.ready);
                picture.ready = nullptr;
            }
            if (!pixels) pixels = AtlasPixels::Of(picture, picture.reduced);
            uploads[i] = {picture.layer,
                          picture.x - rim,
                          picture.y - rim,
                          Padded(picture.width, picture.reduced),
                          Padded(picture.height, picture.reduced),
                          std::move(pixels)};
        }
    };
    std::array<double, decoders> spent{}; // ms
    const auto measured = [&](int thread) {
        const double start = BusyTime::Now();
        work();
        spent[size_t(thread)] = BusyTime::Now() - start;
    };
    Threads::SideBySide(std::clamp(toDecode / worthAThread, 1, std::min(int(waiting.size()), decoders)),
                        measured);
    BusyTime::Add(BusyTime::Pictures, *std::ranges::max_element(spent) - spent[0]);
    return uploads;
}

int64_t Atlas::WaitingPixels() {
    int64_t pixels = 0;
    for (const Picture* picture : Here().placed)
        if (picture->waits && !picture->changed && frame - picture->lastUsed <= 1)
            pixels += AreaOf(*picture, picture->reduced);
    return pixels;
}

void Atlas::ForgetUploads() {
    for (Picture* picture : Here().placed) {
        picture->waits = true;
        picture->isWanted = false; // what was got ready goes with the upload
        picture->changed.reset();
        picture->former.reset();
    }
}

bool Atlas::IsAnyUploaded() {
    return std::ranges::any_of(Here().placed,
                               [](const Picture* one) { return !one->waits || one->changed || one->former; });
}

int Atlas::LayerCount() { return std::max(Here().layers, 1); }

int Atlas::UsedSide() {
    const auto isNear = [](const Picture* picture) {
        const FreeRoom::Box box = BoxOf(*picture);
        return std::max(box.x + box.width, box.y + box.height) <= side / 2;
    };
    const bool isLittle = LayerCount() == 1 && Here().loaded <= side * side / 4;
    return isLittle && std::ranges::all_of(Here().placed, isNear) ? side / 2 : side;
}

} // namespace Engine
