#include "location/life/PersonageCloudController.h"

#include "location/NotBuilt.h"

namespace Location {

void EmojiReaction::Show(const Pictures& pictures) { ::Location::NotBuilt(); }
void EmojiReaction::Show(WishType wish) { ::Location::NotBuilt(); }
void EmojiReaction::Hide() { ::Location::NotBuilt(); }
void PersonageCloudController::ShowWish(WishType wish) { ::Location::NotBuilt(); }
void PersonageCloudController::ShowEmoji(EmojiReaction::Pictures pictures) { ::Location::NotBuilt(); }
void PersonageCloudController::HideWishCloud() { ::Location::NotBuilt(); }
void PersonageCloudController::Grow(bool show, Callback<> then) { ::Location::NotBuilt(); }
void CompleteFillIndicator::SetNormalizedValue(float to) { ::Location::NotBuilt(); }
auto CompleteFillIndicator::DoValue(float value, float duration) -> Engine::Tween { ::Location::NotBuilt(); }

} // namespace Location
