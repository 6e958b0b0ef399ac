#pragma once

#include "location/life/wishes/PersonageWishController.h"

namespace EmojiDialogue {
enum class WishesTypes : std::int32_t { None = 0, Activity = 1, Taker = 2 };
}

namespace Location {

/// Gives the dolls of a club their wishes: now and then, for things and places of the zone where they are.
/// What they can wish for is marked `forAvatarUsed` and has a `wishType`; it is collected when the club
/// opens.
class PersonsWishesController : public Component {
public:
    /// This doll wishes for this, whatever else holds, after `time` seconds.
    void GenerateWishForCurrentDoll(PersonageController& doll, EmojiDialogue::WishesTypes activityWishedType,
                                    WishType typeTaker, float time);
    /// No more wishes, those that wait included.
    void StopGenerate() { StopSteps(); }
    /// Drops the wishes that wait, and begins anew with the first pause. For events that tell a number.
    void OnMasterBallController_open(int);

protected:
    void OnStarted() override;

private:
    Steps Generate();
    Steps WishLater(Ref<PersonageController> doll, EmojiDialogue::WishesTypes what, WishType kind,
                    float time);
    void GiveWishes();

    float wishesInerval = 8; ///< s
    int wishesMaxCount = 3;  ///< open at once
    FIELDS(wishesInerval, wishesMaxCount)

    std::vector<Ref<Activity>> allActivitiesTypes;
    std::vector<Ref<ActivityTaker>> allTakersTypes;
};

} // namespace Location
