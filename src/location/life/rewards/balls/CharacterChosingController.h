#pragma once

#include "characters/dolls/Character.h"
#include "engine/draw/SpriteRenderer.h"
#include "foundation/economy/ContentItem.h"
#include "location/life/rewards/balls/BallController.h"

namespace Location {

enum class RewardType : std::int32_t { DOLL = 0, DRESS = 1, EARRINGS = 2, SHOES = 3, GLASSES = 4, BEADS = 5 };

/// One picture of the roulette.
struct RewardTypeData {
    RewardType type = RewardType::DOLL;
    Ref<Engine::Sprite> img;

    FIELDS(type, img)
};

/// The roulette over a ball that has opened. It shows what `DrawReward` has drawn before, and tells those who
/// bring it into the club.
class CharacterChosingController : public Component {
public:
    /// Something to wear is the player's, and will float there: its template in the club's list, and the
    /// place in the world. Its ball has yet to open.
    static inline Event<Object&, Vec3> OnThingWon;
    /// Something to wear: its template in the club's list, its holder, and its scale and place in that.
    static inline Event<Object&, Transform&, Vec3, Vec3> OnThingGenerated;
    /// A master, and where she appears.
    static inline Event<Game::Scripts::CharactersModule::Character, Vec3> OnCharacterGenerated;

    /// The first thing that the player lacks, of a kind drawn by chance or else of another; none when she has
    /// everything. It is not marked as hers.
    Ref<Common::ContentItem> DrawReward();
    /// Makes it hers.
    void KeepReward();
    /// Of things to wear, in the open club.
    static Vec3 ThingScale();

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void OnBallOpened();
    Steps RandomizeReward();
    void HandOut(Object& content);

    Ref<BallController> ballController;
    Ref<Object> skeletonBall; ///< goes when it has opened
    Ref<Engine::Particles> finalShine;
    Ref<Engine::SpriteRenderer> targetRewardPreview; ///< shows the kinds in turn
    Ref<Engine::SpriteRenderer> targetRewardImage;   ///< what stands behind it until the end
    std::vector<RewardTypeData> rewardDatas;
    Ref<Object> outfitHolderPrefab;
    int randomCycles = 1; ///< how often each picture is seen
    FIELDS(ballController, skeletonBall, finalShine, targetRewardPreview, targetRewardImage, rewardDatas,
           outfitHolderPrefab, randomCycles)

    std::vector<RewardTypeData> order; ///< the last one is the pick
    Ref<Object> reward;
};

} // namespace Location
