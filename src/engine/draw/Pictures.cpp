#include "engine/draw/Pictures.h"

#include "engine/device/MainThread.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Font.h"
#include "engine/draw/ImageFile.h"
#include "engine/draw/LookAhead.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextureArea.h"
#include "engine/home/Loop.h"
#include "engine/home/Parcels.h"
#include "engine/ui/Image.h"

#include <mutex>
#include <unordered_set>

namespace Engine {

constexpr int standInSize = 128;           // pixels
constexpr size_t preparedMost = 1'000'000; // pixels, 5 MB; the rest is decoded when it is first seen
constexpr int64_t hiddenMost = 10'000'000; // pixels, 13 MB at half size; hardly a game has more

namespace {

/// By the folder whose pictures each has. One is opened when the first of them is asked for: all together
/// list thousands, which would hold up the start.
struct Pack {
    std::string file;
    std::shared_ptr<const PicturePack> opened;
};
using Packs = std::map<std::string, Pack, std::less<>>;
std::map<std::string, std::weak_ptr<Picture>, std::less<>> baked;
std::vector<std::shared_ptr<Picture>> prepared; ///< kept until the next scene's are
std::vector<std::string> foreseen;              ///< names, until the scene stands
std::vector<std::string> late;                  ///< names of those that were shown empty, as on a page
std::mutex lock;

struct BakedPicture : Picture {
    BakedPicture(std::shared_ptr<const PicturePack> pack, const PictureInfo& info)
        : Picture(info.width, info.height), pack(std::move(pack)), info(info) {}
    void Read(uint8_t* pixels) const override {
        if (Pictures::onRead) Pictures::onRead(info.name);
        if (pack->Decode(info, pixels)) return;
        if (Parcels::WasAnyMissed())
            late.push_back(info.name);
        else
            Log::Error(Text("the picture ", info.name, " is damaged"));
    }
    std::shared_ptr<const PicturePack> pack;
    const PictureInfo& info;
};

struct StoredPicture : Picture {
    StoredPicture(int width, int height, std::string file) : Picture(width, height), file(std::move(file)) {}
    void Read(uint8_t* pixels) const override {
        const std::optional<Bitmap> image = ReadImage(file);
        for (int y = 0; image && y < height; ++y)
            WriteMultiplied(&image->pixels[size_t(height - 1 - y) * size_t(width)], width,
                            pixels + size_t(y) * size_t(width) * 4);
    }
    const std::string file;
};
std::vector<std::weak_ptr<Picture>> stored; ///< they take ten times as long as baked ones

std::string_view FolderOf(std::string_view name) { return name.substr(0, name.find('/')); }

Packs FindPacks() {
    Packs all;
    for (const std::string& folder : Content::List("art", ".pack"))
        all[folder].file = Content::Find(Text("art/", folder, ".pack"));
    return all;
}

/// None when there is no such folder.
std::shared_ptr<const PicturePack> PackOf(std::string_view name) {
    std::lock_guard guard(lock);
    static Packs packs = FindPacks();
    const auto found = packs.find(FolderOf(name));
    if (found == packs.end()) return nullptr;
    auto& [file, opened] = found->second;
    if (opened) return opened;
    auto pack = std::make_shared<PicturePack>();
    try {
        pack->Open(file);
    } catch (const std::exception& fault) { Log::Error(fault.what()); }
    return opened = pack;
}

/// One picture for all who show it, so that it stands in the texture array once.
std::shared_ptr<Picture> PictureOf(const std::shared_ptr<const PicturePack>& pack, const PictureInfo& info) {
    std::lock_guard guard(lock);
    std::weak_ptr<Picture>& known = baked[info.name];
    std::shared_ptr<Picture> picture = known.lock();
    if (!picture) known = picture = std::make_shared<BakedPicture>(pack, info);
    return picture;
}

} // namespace

std::vector<std::string> Pictures::Names(std::string_view folder) {
    std::vector<std::string> names;
    for (const std::string& name : Content::List("art", ".pack")) {
        const auto pack = folder.empty() || name == FolderOf(folder) ? PackOf(name) : nullptr;
        if (!pack) continue;
        for (const PictureInfo* info : pack->All())
            if (folder.empty() || (info->name.starts_with(folder) && info->name[folder.size()] == '/'))
                names.push_back(info->name);
    }
    return names;
}

void Pictures::Prepare(const std::vector<std::string>& names) {
    if (!LookAhead::isOn) return; // nobody looks
    std::vector<std::shared_ptr<Picture>> next;
    size_t pixels = 0;
    for (const std::string& name : names) {
        const std::shared_ptr<const PicturePack> pack = PackOf(name);
        const PictureInfo* info = pack ? pack->Find(name) : nullptr;
        if (!info || (pixels += size_t(info->width) * size_t(info->height)) > preparedMost) continue;
        next.push_back(PictureOf(pack, *info));
        next.back()->Prepare();
    }
    std::lock_guard guard(lock);
    std::swap(prepared, next);
    MainThread::Post([held = std::move(next)] {}); // only there may pictures end
}

Ref<Sprite> Pictures::FromImage(std::string file, float longestSide) {
    const auto size = SizeOfImage(file);
    if (!size) return nullptr;
    const auto [width, height] = *size;
    auto* sprite = new Sprite;
    PictureInfo& info = sprite->info;
    info.size = {float(width), float(height)};
    info.pivot = info.size / 2;
    info.pixelsPerUnit = std::max(info.pixelsPerUnit, std::max(info.size.x, info.size.y) / longestSide);
    info.width = width;
    info.height = height;
    sprite->picture = std::make_shared<StoredPicture>(width, height, std::move(file));
    sprite->FindWhole();
    Resources::Adopt(*sprite);
    std::erase_if(stored, [](const std::weak_ptr<Picture>& one) { return one.expired(); });
    stored.push_back(sprite->picture);
    return sprite;
}

int64_t Pictures::LoadedPixels() {
    std::lock_guard guard(lock);
    int64_t pixels = 0;
    for (const auto& [name, known] : baked)
        if (const std::shared_ptr<Picture> picture = known.lock())
            pixels += int64_t(picture->width) * picture->height;
    return pixels;
}

void Pictures::Foresee(const std::vector<std::string>& names) {
    foreseen.insert(foreseen.end(), names.begin(), names.end());
}

void Pictures::PrepareHidden() {
    if (!LookAhead::isOn) return;
    std::vector<std::shared_ptr<Picture>> next;
    for (const std::string& name : std::exchange(foreseen, {}))
        if (const auto pack = PackOf(name))
            if (const PictureInfo* info = pack->Find(name)) next.push_back(PictureOf(pack, *info));
    for (const Ref<Image>& image : World::FindAll<Image>(true))
        if (image->sprite) next.push_back(image->sprite->picture);
    std::unordered_set<const Picture*> standing; // somewhere in the room
    for (const Ref<SpriteRenderer>& one : World::FindAll<SpriteRenderer>())
        if (one->sprite) standing.insert(one->sprite->picture.get());
    for (const Ref<SpriteRenderer>& one : World::FindAll<SpriteRenderer>(true))
        if (one->sprite && !standing.contains(one->sprite->picture.get()))
            next.push_back(one->sprite->picture);
    { // the rest may be of dolls that were seen in earlier scenes
        std::lock_guard guard(lock);
        for (const auto& [name, known] : baked)
            if (std::shared_ptr<Picture> picture = known.lock(); picture && !standing.contains(picture.get()))
                next.push_back(std::move(picture));
    }
    const int64_t most = Atlas::isCoarse ? hiddenMost / 4 : hiddenMost; // then they are kept whole
    int64_t pixels = 0;
    std::unordered_set<const Picture*> taken;
    std::erase_if(next, [&](const std::shared_ptr<Picture>& one) {
        if (!one || one->mayChange || one->isTarget || !taken.insert(one.get()).second) return true;
        if (one->isPlaced) return false; // it may make room and then come back
        return (pixels += int64_t(one->width) * one->height) > most;
    });
    // A frame would wait longest for the largest.
    std::ranges::stable_sort(next, std::greater(), [](const auto& one) { return one->width * one->height; });
    for (const std::weak_ptr<Picture>& one : stored)
        if (std::shared_ptr<Picture> picture = one.lock()) next.push_back(std::move(picture));
    LookAhead::Foresee(std::move(next));
}

void Pictures::PrepareBelow(const Object& object) {
    if (!LookAhead::isOn) return;
    for (const Ref<Image>& image : object.GetAllBelow<Image>(true))
        if (image->sprite && !image->sprite->picture->mayChange) LookAhead::Want(*image->sprite->picture);
}

void Pictures::ForgetHidden() {
    foreseen.clear();
    LookAhead::Foresee({});
    std::lock_guard guard(lock);
    for (const auto& [name, known] : baked) // what dolls wear stays loaded from scene to scene
        if (const std::shared_ptr<Picture> picture = known.lock();
            picture && !std::ranges::count(prepared, picture))
            picture->Renew();
}

void Pictures::ShowLate() {
    if (!Parcels::HasMissedCome()) return;
    std::lock_guard guard(lock);
    for (const std::string& name : std::exchange(late, {}))
        if (const auto picture = baked[name].lock()) picture->Renew();
}

std::vector<std::pair<std::string, bool>> Pictures::Loaded() {
    std::lock_guard guard(lock);
    std::vector<std::pair<std::string, bool>> all;
    for (const auto& [name, known] : baked)
        if (const std::shared_ptr<Picture> picture = known.lock()) all.push_back({name, picture->isPlaced});
    return all;
}

void Pictures::BeginInTheDark() { Atlas::isDark = Loop::sharesWork && LookAhead::isOn; }
bool Pictures::AreOnTheirWay() { return Atlas::isDark; }

Asset* Pictures::Make(const std::string& name) {
    const std::shared_ptr<const PicturePack> pack = PackOf(name);
    const PictureInfo* info = pack ? pack->Find(name) : nullptr;
    if (!info) return nullptr;
    auto* sprite = new Sprite;
    sprite->info = *info;
    sprite->picture = PictureOf(pack, *info);
    sprite->FindWhole();
    return sprite;
}

Asset* Pictures::MakeStandIn(const std::string& name) {
    auto* sprite = new Sprite;
    const uint32_t mix = uint32_t(std::hash<std::string>()(name));
    const Color color{0.7f + 0.3f * float(mix & 255) / 255, 0.7f + 0.3f * float(mix >> 8 & 255) / 255, 0.85f};
    std::string label = name.substr(name.rfind('/') + 1);
    std::replace(label.begin(), label.end(), '_', ' ');
    sprite->info.name = name;
    sprite->info.size = {standInSize, standInSize};
    sprite->info.pivot = sprite->info.size / 2;
    sprite->info.width = sprite->info.height = standInSize;
    const float half = standInSize / 2 / sprite->info.pixelsPerUnit;
    sprite->info.outline = {{{-half, -half}, {half, -half}, {half, half}, {-half, half}}};
    sprite->picture = Font::Label(label, standInSize, standInSize, color);
    sprite->isStandIn = true;
    sprite->FindWhole();
    return sprite;
}

} // namespace Engine
