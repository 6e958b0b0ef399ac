/*
 * Sorts the poster's components into three lists, for elements, for choosing them and for the flow
 * of the game, and registers them through one function outside the namespace. A further list would
 * take effect only once it is called there too.
 */
#include "engine/objects/Class.h"

namespace Game::Poster {
COMPONENT_LIST(RegisterElements, Rim, MultiTouchElement, MultiTouchElementFactory, Poster)
COMPONENT_LIST(RegisterLists, ContentButton, BackgroundButton, ScrapbookingElementPriceSetter,
               PosterElementsData, PosterThemeData, PosterDataContainer, ListBank, SelectionTileListBox,
               ItemsPanel, ElementButton, ElementButtonsHandler, TypeButton)
COMPONENT_LIST(RegisterFlow, PosterContext, ChoicePosterThemeMissions, AssemblyPosterMissions, PosterCapture,
               ComplitedPosterMissions, AssemblyView)
} // namespace Game::Poster

void RegisterMinigamesDrawingArtPoster() {
    Game::Poster::RegisterElements();
    Game::Poster::RegisterLists();
    Game::Poster::RegisterFlow();
}
