#pragma once

#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinSetter.h"
#include "characters/looks/StandingPose.h"
#include "minigames/drawing_art/find_the_doll/crowd/DollSkinData.h"

namespace ArtClub::FindTheDoll {

/// Gives the skeleton beside an initializer the body of a player's doll, and dresses it.
class Dresser {
public:
    explicit Dresser(Game::Scripts::CharactersModule::SkeletonAnimationInitializer& initializer);
    Dresser(const Dresser&) = delete;
    ~Dresser() { skinSetter.ReleaseAllSkins(); }
    void Dress(const CharacterSkin& skin);

private:
    Game::Scripts::CharactersModule::SkinSetter skinSetter;
};

/// Dresses one doll of the crowd, and knows her number.
class DollSkinSetter : public Component {
public:
    /// Turns the names in `skin` to those of her pose.
    void EquipNewSkin(CharacterSkin& skin);
    void SetSettings(CharacterSkin& skin) { EquipNewSkin(skin); }
    int ID() const { return id; }

protected:
    void OnCreated() override { dresser.emplace(*skeletonAnimationInitializer); }
    void OnDestroyed() override { dresser.reset(); }

private:
    Ref<Game::Scripts::CharactersModule::SkeletonAnimationInitializer> skeletonAnimationInitializer;
    Game::Scripts::CharactersModule::StandingPose standingPose{};
    std::optional<Dresser> dresser;
    int id = -1;
    FIELDS(skeletonAnimationInitializer, standingPose)
};

} // namespace ArtClub::FindTheDoll
