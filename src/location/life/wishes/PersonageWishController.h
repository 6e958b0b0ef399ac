#pragma once

#include "location/core/ActivityTaker.h"

namespace Location {
class EmojiReactionData;
class PersonageCloudController;
class PersonageController;
} // namespace Location

namespace WishControl {

using Location::Activity;
using Location::ActivityTaker;

/// What one doll wishes for, and what becomes of it. Others only tell it what has happened to her; it looks
/// each frame at what she does:
///
/// - A wish is open while she is free or sits on a seat. It goes after a while.
/// - It is put off while she is on another place, talks, enjoys what she wished for before, or stands there
///   with a thing. Once she is free it is open again, also when the player takes the thing away.
/// - It is over when it came true, when she did something else, or when she gave that thing back by herself.
///   A minute or two later she may have another one.
///
/// While this is disabled, as in a lesson, she gets no wish, and hers stays. Who gives her wishes is
/// PersonsWishesController.
class PersonageWishController : public Component {
public:
    /// Some doll's wish for it has ended.
    static inline Event<ActivityTaker&> wishedTakerFree;
    static inline Event<Activity&> wishedActivityFree;

    Ref<Location::PersonageController> personageController;
    Ref<Location::PersonageCloudController> cloudController;

    bool isCanWish = false;
    bool wishCompleted = false; ///< the player has just given her what she wished for
    WishType wishedType = WishType::NONE;
    WishType lastWishedType = WishType::NONE; ///< she does not wish for the same twice in a row
    Ref<Activity> wishedActivityObject;       ///< for which her wish was made; anything of its kind will do
    Ref<ActivityTaker> wishedTakerObject;

    bool IsHasWish() const { return wishedType != WishType::NONE; }
    bool IsHasNoWish() const { return !IsHasWish(); }
    bool IsOpen() const { return IsHasWish() && !IsPutOff(); }
    /// She wishes for nothing, and may be given a wish now.
    bool IsReady() const { return isCanWish && IsShown() && !IsPutOff(); }
    /// Anything of the wished kind is right.
    bool IsItWishedActivity(WishType kind) const { return IsHasWish() && wishedType == kind; }
    bool IsItWishedActivity(const Activity& item) const { return IsItWishedActivity(item.wishType); }
    bool IsItWishedActivity(const ActivityTaker& place) const { return IsItWishedActivity(place.wishType); }

    void SetWishedActivity(Activity& item);
    void SetWishedTaker(ActivityTaker& place);

    /// It has come true, or can't any more.
    void EndWish();
    /// She does something else. While a finger carries anything her wish stays: it may be just coming true.
    void DropWish();
    /// The same; a wish that is put off by what she holds stays, too. Who might have had one still may.
    void OnPlaceLeft();
    /// She has talked, or come into another zone: the same, and she may have a new one at once.
    void StartWish();

    /// Shows a picture of something that she needs. That is no wish.
    void ShowWishCloud(WishType kind);
    /// The same for as long as a wish stays open.
    void ShowForAWhile(WishType kind);
    /// The last one again, with a sound.
    void ShowWishCloudAgain();
    /// What she says in a talk.
    void ShowEmoji(const std::vector<Ref<Location::EmojiReactionData>>& row);
    void HideWishCloud();

    FIELDS(wishResetDelay)

protected:
    void OnFieldsSet() override;
    void OnFrame() override;

private:
    void Wish(WishType kind);
    bool IsPutOff() const;
    bool IsWishedToHold(const Activity& thing) const;
    void LookAtHerHands();

    float wishResetDelay = 40;  ///< s
    double openEnd = 0;         ///< s; 0: nothing is open
    double restEnd = 0;         ///< s; 0: she has not rested since her last wish
    Ref<Activity> kept;         ///< what she stands there with
    float keptFor = 0;          ///< s
    bool isKeptForWish = false; ///< she got it while she enjoyed what she had wished for
};

} // namespace WishControl
