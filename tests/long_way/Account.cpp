/*
 * Reads back what the store and the game's services hold and turns it into an Account, to be
 * compared row by row with the one noted during play. WareOf reads one offer, Wares gathers the
 * clubs' offers into one list, and SavedAccount writes that list first and then adds dolls,
 * shelves, scores, pictures, posters and videos. The wares must come before the dolls, because a
 * row for a worn skin is copied from the row that says whether the skin was bought.
 */
#include "Account.h"

#include "RealClub.h"
#include "characters/closet/SkinItemButton.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/dolls/MasterDolls.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/pictures/PostersHolder.h"
#include "foundation/records/SaveSystem.h"
#include "metagame/minigame_frame/scores/ScoreService.h"
#include "minigames/dance_music/music_video/clips/VideoSaveManager.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"

#include <set>

namespace LongWay {

using namespace Game::Scripts::CharactersModule;
using Game::DrawClub::NumbersPainting::PictureDataService;
using Game::Scripts::SaveModule::SaveSystem;
using Poster::Game::Scripts::Game::Poster::PostersHolder;

// Both ends are asked for, so ids -1 to 9 make eleven pictures.
constexpr int firstPicture = -1, lastPicture = 9;
constexpr const char* scoreLists[] = {"Bowling_Score",        "Hoops_score",
                                      "StackJump_Score",      "WaterGun_Score",
                                      "Snake_Time_Score",     "DjGame_Score_Track_0",
                                      "DjGame_Score_Track_1", "DjGame_Score_Track_2",
                                      "DjGame_Score_Track_3", "Player"};

static Ware WareOf(const Object& thing) {
    const bool isBought = thing.Get<Common::ContentItem>()->IsItemBought();
    // A master's price comes from the skeleton data. Whatever is not a master must carry a
    // SkinItemButton and a ResourceBilling, since both are used without a check.
    if (const auto master = thing.Get<MasterCharacterPurchasedItem>())
        return {Engine::EnumName(master->Character()),
                CharactersSkeletonDataAssetLoader::Find(master->Character()).Price, isBought};
    return {thing.Get<FittingScene::SkinItemButton>()->Skin(),
            thing.Get<GameResources::ResourceBilling>()->Price(), isBought};
}

std::vector<Ware> Wares() {
    std::vector<Ware> wares;
    std::set<std::string> names;
    for (const LocationType club : allClubs) {
        const auto offer = Resources::Load<Common::CharacterPurchasedData>("CharactersPurchasedData/" +
                                                                           Engine::EnumName(club));
        for (const auto& kind : offer->dataList)
            for (const auto& thing : kind.variants) {
                if (thing->Get<Common::ContentItem>()->IsItemFree()) continue;
                // `second` is false for a name already seen, so a thing offered in two clubs keeps
                // the price and state of its first offer.
                if (const Ware ware = WareOf(*thing); names.insert(ware.name).second) wares.push_back(ware);
            }
    }
    return wares;
}

Account SavedAccount(const OwnDolls& ownDolls) {
    Account saved;
    saved[Row::diamonds] = Location::RealClub::Diamonds();
    // A thing not bought gets a row with 0 here, which the last step removes.
    for (const Ware& ware : Wares()) saved[Row::Bought(ware.name)] = ware.isBought;
    for (const LocationType club : allClubs) {
        for (const auto& doll : SaveSystem::LocationCharactersSkinsSaveSystem::Load(club).CharactersSkins) {
            ++saved[Row::Dolls(club)];
            // Comes after the count, so that dolls that aren't hers are counted too. `contains`
            // must be asked first, as `at` throws for a club where she has made none.
            if (!ownDolls.contains(club) || ownDolls.at(club) != doll->ID()) continue;
            // A skin that was not bought copies a 0 and so leaves no row in the end.
            for (const std::string& skin : doll->GetAllSkinNames())
                saved[Row::Wears(club, skin)] = saved[Row::Bought(skin)];
        }
        for (const auto& outfit : SaveSystem::ActivitiesDataSaveSystem::LoadData(club).ActivitiesData)
            ++saved[Row::OnShelf(outfit->Skin())];
    }
    // A list with several entries gives their sum.
    for (const char* list : scoreLists)
        for (const auto& score : Game::Scripts::GameScore::ScoreService(list).ProvideScore())
            saved[Row::Score(list)] += score.Result;
    for (int id = firstPicture; id <= lastPicture; ++id)
        saved[Row::Picture(id)] = PictureDataService::GetCompletedState(id);
    PostersHolder::UnloadPostersFromMemory();
    saved[Row::posters] = int(PostersHolder::Posters().Posters.size());
    saved[Row::videos] = RurerEdar::MusicVideo::VideoSaveManager().GetClip().Counts();
    // The comparison is exact, so a row such as "bought X" with 0 would differ from an account
    // that has no such row.
    std::erase_if(saved, [](const auto& row) { return row.second == 0; });
    return saved;
}

} // namespace LongWay
