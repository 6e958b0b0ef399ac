#include "foundation/economy/AnimatedObjectsFlight.h"

#include "engine/tween/Timeline.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/audio/AudioController.h"

namespace Game::Scripts::AnimatedObjectsFlightModule {

using namespace Engine;

constexpr size_t maxSounds = 12; // of all effects at once; a shower of diamonds must not drown the rest
constexpr float bow = 0.12f;     // how far at most the way to the counter bends, for each unit of its length

static void PlaySparingly(const std::string& sound) {
    const auto effects = KOZ::AudioController::GetGroup(KOZ::StreamGroup::FX);
    if (!sound.empty() && effects && effects->GetAllPlaying().size() < maxSounds)
        KOZ::AudioController::PlaySound(sound);
}

/// The world of a canvas over all cameras is made of pixels.
static float WorldUnit(const Transform& item) {
    const Rectangle* rectangle = Rectangle::Of(*item.object);
    const Canvas* canvas = rectangle ? rectangle->GetCanvas() : nullptr;
    return canvas && canvas->IsOverlay() ? canvas->Scale() * uiUnits : 1;
}

/// A way that bends a little, each time differently.
static Path Way(Vec3 from, Vec3 to) {
    const Vec2 side = Vec2(from.y - to.y, to.x - from.x) * Random::Float(-bow, bow);
    return {{from, (from + to) * 0.5f + Vec3(side), to}};
}

Tween AnimatedObjectsFlight::Play(Component& owner,
                                  GameResources::AnimatedAccrualConsumption::ResourceItemFactory& items,
                                  int count, Vec3 from, Vec3 to, Landing onSpawn, Landing onCollected) const {
    Timeline flight(&owner);
    const std::int64_t flying = std::min(count, maxCount);
    for (std::int64_t i = 0; i < flying; ++i) {
        const int part = int((i + 1) * count / flying - i * count / flying);
        const Ref<Transform> item = items.GetItem();
        const Vec3 size = item->Scale();
        item->SetPosition(from);
        item->SetScale(0);
        const Vec3 drop = from + Vec3(Random::InDisc() * dropRadius * WorldUnit(*item));
        const float start = delayBetweenItems * float(i), end = start + dropDuration + pathDuration;

        flight.CallAt(start, &owner, [sound = audioNameOnSpawn, onSpawn, part] {
            PlaySparingly(sound);
            if (onSpawn) onSpawn(part);
        });
        flight.At(start, Tween::Scale(item, size, dropDuration).Ease(Ease::OutBack));
        flight.At(start, Tween::Move(item, drop, dropDuration));
        flight.At(start + dropDuration, Tween::Follow(item, Way(drop, to), pathDuration).Ease(Ease::InSine));
        flight.CallAt(end, &owner, [sound = audioNameOnCollected, onCollected, part, item] {
            PlaySparingly(sound);
            if (onCollected) onCollected(part);
            if (item) item->object->SetActive(false);
        });
    }
    return flight;
}

} // namespace Game::Scripts::AnimatedObjectsFlightModule
