#include "clubs/dance_draw/draw/paint/FreePaintingScreen.h"

namespace Location::DrawClub {

COMPONENT(FreePaintingScreenLoader, Component, LoadPhoto)
COMPONENT(FreePaintingScreenSaver, Component, SetPhoto)

void FreePaintingScreenLoader::LoadPhoto() {
    if (photo) {
        photo->GetTexture()->Release(); // a child may finish a hundred pictures in one visit
        Resources::Free(*photo);
    }
    spriteRenderer->sprite = photo = printScreenSaverController->GetSavedSprite();
}

} // namespace Location::DrawClub
