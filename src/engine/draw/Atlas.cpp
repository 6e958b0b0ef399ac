#include "engine/draw/Picture.h"

#include <mutex>
#include <span>
#include <thread>

namespace Engine {

namespace {

constexpr int mostAtStart = 7; // layers; a club shows no more than these hold in minutes of play
constexpr int wasteful = 3;    // an array is made smaller only for a scene that needs so many times less
constexpr int mostMoved = 3'000'000;            // pixels in view that may be decoded again to make room
constexpr int tidyEvery = 30;                   // frames
constexpr int grain = 1 << (Atlas::levels - 1); // places start and end on whole pixels of the smallest level
constexpr int decoders = 4;                     // threads
constexpr int uploadsAtOnce = 400'000; // pixels for each layer past the first: a small share of the array
constexpr int worthAThread = 200'000;  // pixels

struct State {
    FreeRoom room{Atlas::side};
    std::vector<Picture*> placed;
    std::vector<Picture*> homeless; ///< in view, and without a place
    std::vector<std::shared_ptr<Picture>> retired, retiredBefore;
    int frame = 0;
    int layers = 1;
    int64_t crowd =
        0; ///< pixels that were in view when all was packed anew, while some may be reduced for it
};
State& Here() {
    static State& state = *new State; // pictures in other statics may outlive any order of destruction
    return state;
}
std::mutex readyLock;

int Reduced(int pixels, int reduced) { return std::max(pixels / reduced, 1); }

/// How long a side is in the array, with its rims.
int Padded(int pixels, int reduced = 1) {
    return (Reduced(pixels, reduced) + 2 * Atlas::rim + grain - 1) / grain * grain;
}

int AreaOf(const Picture& picture, int reduced) {
    return Padded(picture.width, reduced) * Padded(picture.height, reduced);
}

int ReductionFor(const Picture& picture) {
    int reduced = 1;
    while (std::max(picture.width, picture.height) / reduced > Atlas::largest) reduced *= 2;
    return reduced;
}

/// Half the size; each pixel the mean of four.
void Halve(const uint8_t* from, int width, int height, uint8_t* to) {
    const size_t row = size_t(width) * 4;
    const int right = width > 1 ? 4 : 0; // a picture that is one pixel thin stays so
    for (int y = 0; y < Reduced(height, 2); ++y) {
        const uint8_t* upper = from + size_t(y) * 2 * row;
        const uint8_t* lower = height > 1 ? upper + row : upper;
        for (int x = Reduced(width, 2); x > 0; --x, upper += 8, lower += 8, to += 4)
            for (int c = 0; c < 4; ++c)
                to[c] = uint8_t((upper[c] + upper[c + right] + lower[c] + lower[c + right] + 2) / 4);
    }
}

/// A box of a picture with its rims, and then its smaller levels. The box counts from the rim's corner, and
/// lies on the grain.
std::shared_ptr<std::vector<uint8_t>> CutWithLevels(const uint8_t* pixels, int width, int height,
                                                    Picture::Part box) {
    constexpr int rim = Atlas::rim;
    const int boxWidth = box.right - box.left, boxHeight = box.bottom - box.top;
    size_t total = 0;
    for (int level = 0; level < Atlas::levels; ++level)
        total += size_t(boxWidth >> level) * size_t(boxHeight >> level) * 4;
    auto ready = std::make_shared<std::vector<uint8_t>>(total);
    uint8_t* to = ready->data();
    const int innerLeft = std::max(box.left, rim), innerRight = std::min(box.right, rim + width);
    for (int y = box.top; y < box.bottom; ++y) {
        const uint8_t* row = pixels + size_t(std::clamp(y - rim, 0, height - 1)) * size_t(width) * 4;
        for (int x = box.left; x < innerLeft; ++x) to = std::copy_n(row, 4, to);
        to = std::copy(row + (innerLeft - rim) * 4, row + (innerRight - rim) * 4, to);
        for (int x = innerRight; x < box.right; ++x) to = std::copy_n(row + (width - 1) * 4, 4, to);
    }
    to = ready->data();
    for (int level = 1, w = boxWidth, h = boxHeight; level < Atlas::levels; ++level, w /= 2, h /= 2) {
        uint8_t* next = to + size_t(w) * size_t(h) * 4;
        Halve(to, w, h, next);
        to = next;
    }
    return ready;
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
void Fit(std::vector<Planned>& plan) {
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
    while (!fits() && Shrink(plan)) continue;
}

} // namespace

std::shared_ptr<std::vector<uint8_t>> Atlas::MakeReady(const Picture& picture, int reduced) {
    int width = picture.width, height = picture.height;
    std::vector<uint8_t> pixels(size_t(width) * size_t(height) * 4);
    picture.Read(pixels.data());
    for (; reduced > 1; reduced /= 2) {
        Halve(pixels.data(), width, height,
              pixels.data()); // odd widths lose their last column at each row's end
        width = Reduced(width, 2);
        height = Reduced(height, 2);
    }
    return CutWithLevels(pixels.data(), width, height, {0, 0, Padded(width), Padded(height)});
}

Atlas::Upload Atlas::ChangedPartOf(const PixelPicture& picture) {
    // A change at the picture's edge is repeated in the rim.
    const auto from = [](int at) { return at == 0 ? 0 : (at + rim) / grain * grain; };
    const auto to = [](int at, int end) {
        return at == end ? Padded(end) : (at + rim + grain - 1) / grain * grain;
    };
    const Picture::Part& part = *picture.changed;
    const Picture::Part box{from(part.left), from(part.top), to(part.right, picture.width),
                            to(part.bottom, picture.height)};
    return {picture.layer,
            picture.x - rim + box.left,
            picture.y - rim + box.top,
            box.right - box.left,
            box.bottom - box.top,
            CutWithLevels(picture.bytes.data(), picture.width, picture.height, box)};
}

void Atlas::BeginFrame() {
    State& here = Here();
    ++here.frame;
    here.retiredBefore = std::move(here.retired);
    here.retired.clear();
    if (here.frame % tidyEvery == 0) Tidy();
}

void Atlas::StartAnew(int64_t pixels) {
    State& here = Here();
    while (!here.placed.empty()) Remove(*here.placed.back());
    here.crowd = 0;
    const int needed = std::clamp(int(std::ceil(double(pixels) / (side * side))), 1, mostAtStart);
    if (needed > here.layers || needed * wasteful <= here.layers || pixels == 0) here.layers = needed;
}

/// Once a crowd has gone, reduced pictures get sharp again.
void Atlas::Tidy() {
    State& here = Here();
    if (here.crowd == 0) return;
    int64_t inView = 0;
    for (const Picture* picture : here.placed)
        if (here.frame - picture->lastUsed <= 1) inView += AreaOf(*picture, ReductionFor(*picture));
    if (inView >= here.crowd * 3 / 4) return;
    here.crowd = 0;
    for (Picture* picture : std::vector(here.placed))
        if (picture->reduced != ReductionFor(*picture)) Remove(*picture);
}

bool Atlas::Place(Picture& picture) {
    State& here = Here();
    picture.lastUsed = here.frame;
    if (picture.layer >= 0) return true;
    if (picture.width <= 0 || picture.height <= 0) return false;
    if (std::ranges::count(here.homeless, &picture) > 0) return false;
    if (PutInPlaceOfUnused(picture)) return true;
    here.homeless.push_back(&picture);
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
    picture.waits = picture.isPlaced = true;
    picture.changed.reset();
    Here().placed.push_back(&picture);
    return true;
}

/// The longest unseen go, but only from the layer in which that first makes room, and none if it makes none.
/// What the last frame showed stays: this one may not have come to it yet.
bool Atlas::PutInPlaceOfUnused(Picture& picture) {
    const int reduced = ReductionFor(picture), layers = Here().layers;
    if (Put(picture, reduced, layers)) return true;
    std::vector<Picture*> unused;
    for (Picture* other : Here().placed)
        if (Here().frame - other->lastUsed > 1) unused.push_back(other);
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
        if (other->layer == layer) Remove(*other);
    return Put(picture, reduced, layers);
}

bool Atlas::MakeRoom() {
    State& here = Here();
    if (here.homeless.empty()) return false;
    const bool isWorthKeeping = IsAnyUploaded();
    if (isWorthKeeping) ClearALayer();
    if (!isWorthKeeping || !PlaceHomeless()) PackAnew();
    return true;
}

/// A large picture finds no place once small ones that are in view lie about in all layers. Where these are
/// fewest they become homeless too: to decode them again costs far less than a larger array.
void Atlas::ClearALayer() {
    State& here = Here();
    std::vector<int> inView(size_t(here.layers));
    for (const Picture* picture : here.placed)
        if (here.frame - picture->lastUsed <= 1)
            inView[size_t(picture->layer)] += AreaOf(*picture, picture->reduced);
    const auto emptiest = std::ranges::min_element(inView);
    if (*emptiest > mostMoved) return;
    for (Picture* picture : std::vector(here.placed)) {
        if (picture->layer != emptiest - inView.begin()) continue;
        Remove(*picture);
        if (picture->lastUsed == here.frame) here.homeless.push_back(picture);
    }
}

/// In further layers if need be. False at the array's limit.
bool Atlas::PlaceHomeless() {
    State& here = Here();
    std::ranges::stable_sort(here.homeless, {}, [](const Picture* one) { return AreaOf(*one, 1); });
    for (; !here.homeless.empty(); here.homeless.pop_back()) {
        Picture& largest = *here.homeless.back();
        if (!PutInPlaceOfUnused(largest) && !Put(largest, ReductionFor(largest), mostLayers)) return false;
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
    here.crowd = 0;
    for (Picture* picture : all) {
        Remove(*picture);
        if (picture->lastUsed != here.frame) continue;
        here.crowd += plan.emplace_back(Planned{picture, ReductionFor(*picture)}).Area();
    }
    Fit(plan);
    for (const Planned& one : plan) Put(*one.picture, one.reduced, mostLayers);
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
    std::erase(here.placed, &picture);
}

void Atlas::Retire(std::shared_ptr<Picture> picture) {
    if (picture && picture->layer >= 0) Here().retired.push_back(std::move(picture));
}

std::vector<Atlas::Upload> Atlas::TakeUploads() {
    State& here = Here();
    std::vector<Picture*> waiting;
    const int portion = uploadsAtOnce * std::max(here.layers - 1, 1);
    int pixels = 0;
    for (Picture* picture : here.placed) {
        if (!picture->waits || here.frame - picture->lastUsed > 1) continue;
        waiting.push_back(picture);
        if ((pixels += AreaOf(*picture, picture->reduced)) >= portion) break;
    }
    if (waiting.empty()) return {};
    std::vector<Upload> uploads(waiting.size());
    std::atomic<size_t> next = 0;
    auto work = [&] {
        for (size_t i; (i = next++) < waiting.size();) {
            Picture& picture = *waiting[i];
            picture.waits = false;
            if (picture.changed) {
                uploads[i] = ChangedPartOf(static_cast<PixelPicture&>(picture));
                continue;
            }
            std::shared_ptr<std::vector<uint8_t>> pixels;
            {
                std::lock_guard lock(readyLock);
                pixels = std::exchange(picture.ready, nullptr);
            }
            if (!pixels || picture.reduced != ReductionFor(picture))
                pixels = MakeReady(picture, picture.reduced);
            uploads[i] = {picture.layer,
                          picture.x - rim,
                          picture.y - rim,
                          Padded(picture.width, picture.reduced),
                          Padded(picture.height, picture.reduced),
                          std::move(pixels)};
        }
    };
    std::vector<std::thread> helpers;
    for (int i = 1; i < std::min({pixels / worthAThread, int(waiting.size()), decoders}); ++i)
        helpers.emplace_back(work);
    work();
    for (std::thread& helper : helpers) helper.join();
    return uploads;
}

int64_t Atlas::WaitingPixels() {
    int64_t pixels = 0;
    for (const Picture* picture : Here().placed)
        if (picture->waits && !picture->changed && Here().frame - picture->lastUsed <= 1)
            pixels += AreaOf(*picture, picture->reduced);
    return pixels;
}

void Atlas::ForgetUploads() {
    for (Picture* picture : Here().placed) {
        picture->waits = true;
        picture->changed.reset();
    }
}

bool Atlas::IsAnyUploaded() {
    return std::ranges::any_of(Here().placed, [](const Picture* one) { return !one->waits || one->changed; });
}

int Atlas::LayerCount() { return Here().layers; }

Picture::~Picture() { Atlas::Remove(*this); }

void Picture::Renew() {
    std::lock_guard lock(readyLock);
    ready = nullptr;
    waits = layer >= 0;
    changed.reset();
}

void PixelPicture::RenewPart(Part part) {
    const bool isAllDue = reduced != 1 || (waits && !changed);
    if (waits && changed)
        part = {std::min(part.left, changed->left), std::min(part.top, changed->top),
                std::max(part.right, changed->right), std::max(part.bottom, changed->bottom)};
    Renew();
    if (!isAllDue) changed = part;
}

void Picture::Prepare() {
    {
        std::lock_guard lock(readyLock);
        if (ready || isPlaced) return;
    }
    auto pixels = Atlas::MakeReady(*this, ReductionFor(*this));
    std::lock_guard lock(readyLock);
    ready = std::move(pixels);
}

} // namespace Engine
