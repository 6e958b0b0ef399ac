#include "engine/draw/Picture.h"

#include <mutex>
#include <thread>

namespace Engine {

namespace {

constexpr int unusedFrames = 30;                // a picture that was not seen for so long makes room first
constexpr int grain = 1 << (Atlas::levels - 1); // places start and end on whole pixels of the smallest level
constexpr int shelfHeights[] = {32,  48,  64,  96,  128,  160,  192,        256,
                                320, 384, 512, 768, 1056, 1536, Atlas::side};
constexpr int decoders = 4; // threads

struct Gap {
    int start, end;
};

/// Takes `length` out of the first gap that has it; -1 when none has.
int TakeFrom(std::vector<Gap>& gaps, int length) {
    for (size_t i = 0; i < gaps.size(); ++i) {
        if (gaps[i].end - gaps[i].start < length) continue;
        int start = gaps[i].start;
        gaps[i].start += length;
        if (gaps[i].start == gaps[i].end) gaps.erase(gaps.begin() + long(i));
        return start;
    }
    return -1;
}

void GiveBack(std::vector<Gap>& gaps, Gap gap) {
    auto next =
        std::find_if(gaps.begin(), gaps.end(), [&](const Gap& other) { return other.start >= gap.end; });
    if (next != gaps.end() && next->start == gap.end) {
        next->start = gap.start;
    } else
        next = gaps.insert(next, gap);
    if (next == gaps.begin() || std::prev(next)->end != next->start) return;
    std::prev(next)->end = next->end;
    gaps.erase(next);
}

/// Pictures of about one height stand side by side on a shelf.
struct Shelf {
    int y, height;
    std::vector<Gap> gaps{{0, Atlas::side}};
};
struct Layer {
    std::vector<Shelf> shelves;
    std::vector<Gap> gaps{{0, Atlas::side}};
};

struct State {
    std::vector<Layer> layers;
    std::vector<Picture*> placed;
    std::vector<std::shared_ptr<Picture>> retired, retiredBefore;
    int frame = 0;
    bool saidFull = false;
};
State& Here() {
    static State& state = *new State; // pictures in other statics may outlive any order of destruction
    return state;
}
std::mutex readyLock;

int Padded(int pixels) { return (pixels + 2 * Atlas::rim + grain - 1) / grain * grain; }

int ReductionFor(const Picture& picture) {
    int reduced = 1;
    while (std::max(picture.width, picture.height) / reduced > Atlas::largest) reduced *= 2;
    return reduced;
}

/// Half the size; each pixel the mean of four.
void Halve(const uint8_t* from, int width, int height, uint8_t* to) {
    for (int y = 0; y < height / 2; ++y) {
        const uint8_t* upper = from + size_t(y) * 2 * size_t(width) * 4;
        const uint8_t* lower = upper + size_t(width) * 4;
        for (int x = 0; x < width / 2; ++x, upper += 8, lower += 8, to += 4)
            for (int c = 0; c < 4; ++c)
                to[c] = uint8_t((upper[c] + upper[c + 4] + lower[c] + lower[c + 4] + 2) / 4);
    }
}

bool FindPlace(int width, int height, int& layer, int& x, int& y) {
    int shelfHeight =
        *std::find_if(std::begin(shelfHeights), std::end(shelfHeights), [&](int h) { return h >= height; });
    std::vector<Layer>& layers = Here().layers;
    for (layer = 0; layer < int(layers.size()); ++layer)
        for (Shelf& shelf : layers[size_t(layer)].shelves)
            if (shelf.height == shelfHeight && (x = TakeFrom(shelf.gaps, width)) >= 0) {
                y = shelf.y;
                return true;
            }
    for (layer = 0; layer < Atlas::mostLayers; ++layer) {
        if (layer == int(layers.size())) layers.emplace_back();
        Layer& one = layers[size_t(layer)];
        if ((y = TakeFrom(one.gaps, shelfHeight)) < 0) continue;
        x = TakeFrom(one.shelves.emplace_back(Shelf{y, shelfHeight}).gaps, width);
        return true;
    }
    return false;
}

} // namespace

std::shared_ptr<std::vector<uint8_t>> Atlas::MakeReady(const Picture& picture, int reduced) {
    int width = picture.width, height = picture.height;
    std::vector<uint8_t> pixels(size_t(width) * size_t(height) * 4);
    picture.Read(pixels.data());
    for (; reduced > 1; reduced /= 2) {
        Halve(pixels.data(), width, height,
              pixels.data()); // odd widths lose their last column at each row's end
        width /= 2;
        height /= 2;
    }
    const int fullWidth = Padded(width), fullHeight = Padded(height);
    size_t total = 0;
    for (int level = 0; level < levels; ++level)
        total += size_t(fullWidth >> level) * size_t(fullHeight >> level) * 4;
    auto ready = std::make_shared<std::vector<uint8_t>>(total);
    uint8_t* to = ready->data();
    for (int y = 0; y < fullHeight; ++y) {
        const uint8_t* row = pixels.data() + size_t(std::clamp(y - rim, 0, height - 1)) * size_t(width) * 4;
        uint8_t* out = to + size_t(y) * size_t(fullWidth) * 4;
        std::copy_n(row, size_t(width) * 4, out + rim * 4);
        for (int x = 0; x < rim; ++x) std::copy_n(row, 4, out + x * 4);
        for (int x = rim + width; x < fullWidth; ++x) std::copy_n(row + (width - 1) * 4, 4, out + x * 4);
    }
    for (int level = 1, w = fullWidth, h = fullHeight; level < levels; ++level, w /= 2, h /= 2) {
        uint8_t* next = to + size_t(w) * size_t(h) * 4;
        Halve(to, w, h, next);
        to = next;
    }
    return ready;
}

void Atlas::BeginFrame() {
    State& here = Here();
    ++here.frame;
    here.retiredBefore = std::move(here.retired);
    here.retired.clear();
}

bool Atlas::Place(Picture& picture) {
    State& here = Here();
    if (picture.layer >= 0) {
        picture.lastUsed = here.frame;
        return true;
    }
    if (picture.width <= 0 || picture.height <= 0) return false;
    int reduced = ReductionFor(picture);
    int layer, x, y, width = Padded(picture.width / reduced), height = Padded(picture.height / reduced);
    bool found = FindPlace(width, height, layer, x, y);
    for (int age : {unusedFrames, 1}) {
        if (found) break;
        for (Picture* other : std::vector<Picture*>(here.placed))
            if (here.frame - other->lastUsed >= age) Remove(*other);
        found = FindPlace(width, height, layer, x, y);
    }
    if (!found) {
        if (!std::exchange(here.saidFull, true))
            Log::Warning(
                "more pictures are in view than the graphics memory is meant to hold; some are left out");
        return false;
    }
    picture.layer = int16_t(layer);
    picture.x = int16_t(x + rim);
    picture.y = int16_t(y + rim);
    picture.reduced = int16_t(reduced);
    picture.lastUsed = here.frame;
    picture.waits = picture.isPlaced = true;
    here.placed.push_back(&picture);
    return true;
}

void Atlas::Remove(Picture& picture) {
    if (picture.layer < 0) return;
    State& here = Here();
    Layer& layer = here.layers[size_t(picture.layer)];
    const int x = picture.x - rim, y = picture.y - rim;
    auto shelf = std::find_if(layer.shelves.begin(), layer.shelves.end(),
                              [&](const Shelf& one) { return one.y == y; });
    GiveBack(shelf->gaps, {x, x + Padded(picture.width / picture.reduced)});
    if (shelf->gaps.size() == 1 && shelf->gaps[0].start == 0 && shelf->gaps[0].end == side) {
        GiveBack(layer.gaps, {shelf->y, shelf->y + shelf->height});
        layer.shelves.erase(shelf);
    }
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
    for (Picture* picture : here.placed)
        if (picture->waits && here.frame - picture->lastUsed <= 1) waiting.push_back(picture);
    if (waiting.empty()) return {};
    std::vector<Upload> uploads(waiting.size());
    std::atomic<size_t> next = 0;
    auto work = [&] {
        for (size_t i; (i = next++) < waiting.size();) {
            Picture& picture = *waiting[i];
            std::shared_ptr<std::vector<uint8_t>> pixels;
            {
                std::lock_guard lock(readyLock);
                pixels = std::exchange(picture.ready, nullptr);
            }
            if (!pixels) pixels = MakeReady(picture, picture.reduced);
            uploads[i] = {picture.layer,
                          picture.x - rim,
                          picture.y - rim,
                          Padded(picture.width / picture.reduced),
                          Padded(picture.height / picture.reduced),
                          std::move(pixels)};
            picture.waits = false;
        }
    };
    std::vector<std::thread> helpers;
    for (size_t i = 1; i < std::min(waiting.size() / 4, size_t(decoders)); ++i) helpers.emplace_back(work);
    work();
    for (std::thread& helper : helpers) helper.join();
    return uploads;
}

void Atlas::ForgetUploads() {
    for (Picture* picture : Here().placed) picture->waits = true;
}

int Atlas::LayerCount() { return int(Here().layers.size()); }

Picture::~Picture() { Atlas::Remove(*this); }

void Picture::Renew() {
    std::lock_guard lock(readyLock);
    ready = nullptr;
    waits = layer >= 0;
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
