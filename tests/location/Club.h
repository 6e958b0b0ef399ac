#pragma once

#include "Play.h"
#include "characters/dolls/CharacterConfig.h"
#include "foundation/economy/Resource.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

/// A small club for a test: a camera, a floor, and what the test's text adds. Dolls in it are
/// "@Location/Doll".
class Club : public Engine::Play {
public:
    static constexpr float floorHeight = -4;

    explicit Club(const std::string& things)
        : Play(Text(R"({
        "Camera": { "at": [0, 0, -10], "tag": "MainCamera", "Camera": {} },
        "Club": { "TouchChecker": {}, "LocationController": {
            "xActivityMIN": -11, "xActivityMAX": 11, "yActivityMIN": -6, "yActivityMAX": 6, "yPersonageMIN": -5, "yPersonageMAX": -3 } },
        "Persons": {})",
                    things.empty() ? "" : ",", things, "}")) {}

    /// A doll of the player's, free, standing there.
    PersonageController& Add(const std::string& name, float x, float y = floorHeight,
                             Character who = Character::Avatar) {
        const auto doll =
            Copy(*Resources::Load<Object>("Location/Doll"), &(*this)["Persons"], Engine::Keep::Local);
        doll->name = name;
        doll->transform->SetPosition({x, y});
        auto& she = *doll->Get<PersonageController>();
        BringBack(she, who);
        Frame();
        return she;
    }
    /// Out of the panel, free.
    void BringBack(PersonageController& doll, Character who = Character::Avatar) {
        using Game::Scripts::CharactersModule::CharactersSkeletonDataAssetLoader;
        doll.object->SetActive(true);
        doll.InitializeCharacter(CharactersSkeletonDataAssetLoader::Find(who));
        doll.ActivateSimpleMode();
        doll.movementController->SetOnFreeGround(doll.transform->Position());
    }
    /// Where a finger finds her.
    Engine::Spot On(const PersonageController& doll) const {
        return Point(doll.transform->Position() + Vec3{0, 2});
    }
    Engine::Spot Point(Vec2 world) const { return Vec2(Engine::Camera::Main()->WorldToScreen(world)); }

    bool WalksWithin(const PersonageController& doll, float seconds) {
        return RunUntil([&] { return doll.movementController->isMoving; }, seconds);
    }

    static int Diamonds() {
        return GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->Count();
    }
};

constexpr auto chair = R"("Chair": { "at": [5, -3.2], "ChairTaker": {
    "takerType": "CHAIR", "activitiesTypes": ["PERSONAGE"], "activitiesNotReplacable": ["PERSONAGE"], "wishType": "SIT",
    "forAvatarUsed": true, "activityPosition": "Seat", "nearPosition": "Near", "indexDrop": 1 },
    "BoxCollider": { "size": [2, 3], "trigger": true },
    "children": { "Seat": { "at": [0, 0.9] }, "Near": { "at": [0, -0.8] } } })";

constexpr auto soda =
    R"("Soda": { "at": [-5, 0], "picture": "props/juice", "DrinkActivity": { "activityType": "DRINK_SODA", "wishType": "DRINK", "indexDarg": 5 },
    "BoxCollider": { "size": [1, 1], "trigger": true } })";

} // namespace Location
