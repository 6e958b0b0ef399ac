#include "location/life/PersonsWishesController.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonsWishesController::GenerateWishForCurrentDoll(PersonageController& doll,
                                                         EmojiDialogue::WishesTypes activityWishedType,
                                                         WishType typeTaker, float time) {
    ::Location::NotBuilt();
}
void PersonsWishesController::StopGenerate() { ::Location::NotBuilt(); }
void PersonsWishesController::OnShown() { ::Location::NotBuilt(); }
void PersonsWishesController::OnHidden() { ::Location::NotBuilt(); }
void PersonsWishesController::OnStarted() { ::Location::NotBuilt(); }
Steps PersonsWishesController::Generate() { ::Location::NotBuilt(); }
Steps PersonsWishesController::WishLater(Ref<PersonageController> doll, EmojiDialogue::WishesTypes what,
                                         WishType kind, float time) {
    ::Location::NotBuilt();
}
bool PersonsWishesController::WishItem() { ::Location::NotBuilt(); }
bool PersonsWishesController::WishPlace() { ::Location::NotBuilt(); }

} // namespace Location
