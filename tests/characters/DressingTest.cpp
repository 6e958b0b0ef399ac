/*
 * Follows clothes from a name in a record to the pictures that are drawn. A CharacterSkin holds
 * one name for each slot; SkinController and the equipers write these names, the setters and
 * initializers put them on a skeleton, and Seen() lists the pictures that come out. Most tests
 * therefore compare picture names before and after a change and do not ask the dresser what it has
 * done. Tests with a rig or catalogue of their own create OwnContent before Play, so that the
 * files are in place when the game loads them and stay until it is gone.
 */
#include "OwnContent.h"
#include "Play.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/looks/ChangeAvatarVisualComponent.h"
#include "characters/looks/Fliper.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinController.h"
#include "characters/looks/SkinVariantSetter.h"
#include "engine/device/Preferences.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "engine/ui/Image.h"
#include "foundation/records/SaveSystem.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using Looks = CharactersSkeletonDataAssetLoader;
using DollSlot = Game::Scripts::CharactersModule::Slot;

namespace {

// The two equipments are what this doll is put into on a Reload(): no hat and a light head.
// Through the head she also gets the light body.
constexpr const char* dollScene =
    R"({ "Doll": { "WorldSkeleton": { "data": "doll" }, "SkeletonAnimationInitializer": {},
    "SkinController": { "equipments": [{ "itemType": "Hat", "SkeletonSkin": "null" }, { "itemType": "Skin", "SkeletonSkin": "front_head/front_light_head" }] } } })";

/// The pictures that are seen, from back to front.
std::vector<std::string> Seen(SkeletonPlayer& doll) {
    std::vector<std::string> pictures;
    // Parts that are not drawn are passed over, so a slot with nothing in it adds no name. Each
    // part carries an index into the rig's list of pictures.
    doll.Posed().ForEachDrawn([&](const Skeleton::Drawn& part) {
        pictures.push_back(doll.GetRig().pictures[size_t(part.picture)]);
    });
    return pictures;
}

} // namespace

TEST(Dressing, WhatIsWornOverTheRecordWinsAndGoesWithTheNextDressing) {
    Play game(dollScene);
    auto& body = game.Get<WorldSkeleton>("Doll");
    auto& dresser = game.Get<SkinVariantSetter>("Doll");
    auto skin = Looks::GetInitialSkin(Character::Tobi);
    dresser.SetSkinVariant(Character::Tobi, skin);
    const auto before = Seen(body);
    // The extra things go on top for this one dressing and are not written into the record, which
    // is why dressing her again from the same skin brings back the first pictures.
    dresser.SetSkinVariant(Character::Tobi, skin, {"outfits/pink_dancer", "props/book"});
    EXPECT_THAT(Seen(body), testing::Contains(testing::HasSubstr("dress/dancer")));
    EXPECT_THAT(Seen(body), testing::Contains(testing::HasSubstr("props/book")));
    dresser.SetSkinVariant(Character::Tobi, skin);
    EXPECT_EQ(Seen(body), before);
}

// Saved dolls may remember things that the game no longer has, or not yet.
TEST(Dressing, WhatIsMostLikeAnUnknownThingTakesItsPlace) {
    Play game(dollScene);
    auto skin = Looks::GetInitialSkin(Character::Mira);
    SkinController::Equip(*skin, "hats/of_long_ago", ItemType::Hat);
    SkinController::Equip(*skin, "front_head/front_dark_oval", ItemType::Skin);
    SkinController::Equip(*skin, "wings/golden", ItemType::Glasses); // there is nothing like them
    game.Get<SkinVariantSetter>("Doll").SetSkinVariant(Character::Mira, skin);
    // One warning for each of the three unknown names, also for the wings, which nothing can
    // replace. The rest of her clothes must survive this, and the unknown dark oval head must
    // still give a dark one.
    EXPECT_EQ(Log::Counted().warnings, 3);
    EXPECT_THAT(Seen(game.Get<WorldSkeleton>("Doll")),
                testing::IsSupersetOf({testing::HasSubstr("dress/runner"), testing::HasSubstr("hair/puffs"),
                                       testing::HasSubstr("shoes/"), testing::HasSubstr("head:dark")}));
}

TEST(Dressing, PosesAreRewrittenInEachName) {
    // A copy, because ChangeStandingTo() rewrites the skin that it is given.
    CharacterSkin skin = *CharacterSkins::ZudoZizo();
    const std::vector<std::string> front = skin.GetAllSkinNames();
    // The view is part of each piece of the path, so all three pieces must change together. A name
    // without a view, such as body/brown, stays as it is, and turning back to the front must give
    // exactly the names from before.
    EXPECT_EQ(ChangeStandingTo(skin, StandingPose::ThreeQuarters).GetSkinNameInSlot(DollSlot::Hair),
              "3_4_hair/3_4_hair_aqua/3_4_hair_0_aqua");
    EXPECT_EQ(skin.GetSkinNameInSlot(DollSlot::Body), "body/brown");
    EXPECT_EQ(ChangeStandingTo(skin, StandingPose::Front).GetAllSkinNames(), front);
}

TEST(Dressing, EachKindHasItsSlot) {
    // A head brings the body of its tone along, and the tone is read out of the head's name. A
    // name with two tones needs a fixed choice: light_and_dark gives body/dark, although light
    // comes first.
    const struct {
        ItemType kind;
        const char* skin;
        DollSlot slot;
        const char* body;
    } cases[] = {
        {ItemType::Dress, "outfits/a", DollSlot::Dress, "null"},
        {ItemType::Shoes, "shoes/a", DollSlot::Shoes, "null"},
        {ItemType::Skin, "front_head/front_brown_head", DollSlot::Head, "body/brown"},
        {ItemType::Skin, "light_and_dark", DollSlot::Head, "body/dark"},
        {ItemType::Skin, "front_head/front_middle_heart", DollSlot::Head, "body/middle"},
        {ItemType::Skin, "front_head/front_white_head", DollSlot::Head, "body/white"},
    };
    for (const auto& one : cases) {
        CharacterSkin skin(0, "");
        SkinController::Equip(skin, one.skin, one.kind);
        EXPECT_EQ(skin.GetSkinNameInSlot(one.slot), one.skin);
        EXPECT_EQ(skin.GetSkinNameInSlot(DollSlot::Body), one.body) << one.skin;
        // There are 13 slots. A dress or shoes fill one and leave 12 at null; a head fills its own
        // slot and the body's and leaves 11.
        EXPECT_EQ(std::ranges::count(skin.GetAllSkinNames(), "null"), one.kind == ItemType::Skin ? 11 : 12);
    }
}

TEST(Dressing, ADollIsReloadedFromTheFrontInWhatSheAlwaysWears) {
    Play game(dollScene);
    auto& skins = game.Get<SkinController>("Doll");
    auto skin = Looks::GetInitialSkin(Character::Timo); // with a cap
    // The controller keeps this very object and not a copy, so the changes that Reload() makes can
    // be read from it below.
    ChangeStandingTo(*skin, StandingPose::ThreeQuarters);
    skins.SetSkin(skin);
    EXPECT_EQ(skins.SkinIndex(), 1001);
    // Reload() turns her back to the front and puts the equipments of the scene on over her looks.
    // The cap goes because the scene says null for the hat.
    skins.Reload();
    EXPECT_EQ(skin->GetSkinNameInSlot(DollSlot::Hat), "null");
    EXPECT_EQ(skin->GetSkinNameInSlot(DollSlot::Body), "body/light");
    EXPECT_THAT(skin->GetSkinNameInSlot(DollSlot::Hair), testing::StartsWith("front_"));
    EXPECT_THAT(Seen(game.Get<WorldSkeleton>("Doll")),
                testing::Not(testing::Contains(testing::HasSubstr("hat/cap"))));
}

TEST(Dressing, AClubKeepsOneRecordForEachDoll) {
    Preferences::Open();
    Play game;
    Scene::FromText("WaterClubLocation", dollScene);
    auto& skins = game.Get<SkinController>("Doll");
    skins.LoadSkin(3);
    // No record has id 3 yet, and loading it gives an empty doll with all 13 slots at null.
    EXPECT_EQ(skins.Skin()->GetAllSkinNames(), std::vector<std::string>(13, "null"));
    for (const char* hat : {"hats/red_cap", "hats/blue_cap"}) {
        // Both rounds save under id 3, so the blue cap must take the place of the red one and not
        // become a second record.
        skins.Equip(hat, ItemType::Hat);
        skins.SaveSkin();
    }
    // This hat is on her but not saved, so loading again must throw it away.
    skins.Equip("hats/not_saved", ItemType::Hat);
    skins.LoadSkin(3);
    EXPECT_EQ(skins.Skin()->GetSkinNameInSlot(DollSlot::Hat), "hats/blue_cap");
    using Saved = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;
    EXPECT_EQ(Saved::Load(LocationType::WATER_CLUB).CharactersSkins.size(), 1u);
}

TEST(Dressing, APortraitShowsTheHeadAndFillsItsFrame) {
    Play game(
        R"({ "UI": { "Canvas": {}, "children": { "Face": { "size": [90, 80], "ChangeAvatarVisualComponent": { "skeletonGraphic": "Doll" },
        "children": { "Doll": { "UiSkeleton": { "data": "doll" } } } } } } })");
    auto& portrait = game.Get<ChangeAvatarVisualComponent>("Face");
    auto& doll = game.Get<UiSkeleton>("Doll");
    portrait.SetParams(Character::Ruben, nullptr);
    EXPECT_THAT(Seen(doll), testing::AllOf(testing::Contains(testing::HasSubstr("glasses/star")),
                                           testing::Not(testing::Contains(testing::HasSubstr("dress/")))));
    // The bounds are in the skeleton's own measure; scale and uiUnits bring them to that of the
    // frame, 90 by 80. She keeps her proportions, so it is enough that one side fits exactly.
    const Vec2 seen = doll.PosedBounds().Size() * doll.transform->Scale().x * uiUnits;
    EXPECT_TRUE(std::abs(seen.x - 90) < 0.1f || std::abs(seen.y - 80) < 0.1f) << seen.x << " " << seen.y;
    portrait.DefaultVisual();
    EXPECT_THAT(Seen(doll), testing::IsEmpty());
}

namespace {

/// A shirt with a letter that must not be mirrored, and a scarf with a material of its own.
constexpr const char* letterRig = R"(rig 1
views front
mix 0
bone body - 0 1 0 1 1
slot shirt 0 shirt
slot scarf 0 scarf
picture dolls/dress/letter
picture dolls/dress/letter_turned
picture dolls/scarf/plain
skin outfits/letter -
entry 0 shirt shirt 0
entry 0 turned shirt_flip 1
skin scarfs/glitter_long -
entry 1 scarf scarf 2
)";

} // namespace

TEST(Dressing, WhatMustNotBeMirroredHasItsOwnPicture) {
    OwnContent content{{"skeletons/doll.txt", letterRig}};
    Play game(
        R"({ "Doll": { "WorldSkeleton": { "data": "doll", "skin": "outfits/letter" }, "Fliper": {} } })");
    auto& doll = game.Get<WorldSkeleton>("Doll");
    auto& fliper = game.Get<Fliper>("Doll");
    CharacterSkin skin(0, "");
    SkinController::Equip(skin, "outfits/letter", ItemType::Dress);
    fliper.ResetFlip();
    EXPECT_THAT(Seen(doll), testing::ElementsAre("dolls/dress/letter"));
    fliper.Flip(skin);
    // Flipping twice must not turn the letter back: Flip() sets a state and does not toggle it.
    // ResetFlip() is the way back.
    fliper.Flip(skin);
    EXPECT_THAT(Seen(doll), testing::ElementsAre("dolls/dress/letter_turned"));
    fliper.ResetFlip();
    EXPECT_THAT(Seen(doll), testing::ElementsAre("dolls/dress/letter"));
}

TEST(Dressing, TheCatalogueTellsWhatIsPutOnInstead) {
    OwnContent content{
        {"skeletons/doll.txt", letterRig},
        {"settings/Glitter.json", R"({ "SkinData": { "ID": 4, "SkinName": "scarfs/glitter_long" } })"},
        {"settings/Catalog.json",
         R"({ "Catalog": { "data": [{ "ID": 4, "SkinName": "scarfs/glitter_long", "Address": "Glitter" }] } })"}};
    Play game(R"({ "Doll": { "WorldSkeleton": { "data": "doll" } } })");
    SkinSetter setter(game["Doll"].Get<SkeletonPlayer>(), Resources::Load<Catalog>("Catalog"));
    // The rig has no skin of this name. The catalogue's one row is for scarfs/glitter_long, and
    // its picture must be seen instead.
    setter.SetSkin("scarfs/glitter");
    setter.ApplySkin();
    EXPECT_THAT(Seen(game.Get<WorldSkeleton>("Doll")), testing::ElementsAre("dolls/scarf/plain"));
    // ApplySkin() uses up what was set before it. With no new SetSkin() in between, the second
    // call leaves her with nothing on.
    setter.ApplySkin();
    EXPECT_THAT(Seen(game.Get<WorldSkeleton>("Doll")), testing::IsEmpty());
}

TEST(DamagedDoll, CanStillWearWhatBelongsInALostSlot) {
    using Game::Scripts::CharactersModule::Slot;
    // This record has one slot instead of 13, so Equip() must add the hat's slot where it finds
    // none to fill.
    CharacterSkin skin(0, "Ana", {SkinSlot(Slot::Body, "body/light")});
    SkinController::Equip(skin, "hats/red_cap", ItemType::Hat);
    EXPECT_EQ(skin.GetSkinNameInSlot(Slot::Hat), "hats/red_cap");
}

TEST(Dressing, AKindCanBeLeftToAnEquiperOfItsOwn) {
    // The method ItemType() hides the type of the same name inside this struct, hence the leading
    // colons.
    struct HatOverShortHair : ItemTypeEquiper {
        ::ItemType ItemType() const override { return ::ItemType::Hat; }
        void Equip(CharacterSkin& skin, const std::string& hat) const override {
            EquipSlot(skin, hat, ::ItemType::Hat);
            EquipSlot(skin, "short", ::ItemType::Hair);
        }
    };
    Play game(dollScene);
    auto& skins = game.Get<SkinController>("Doll");
    // With this list set, a kind without an equiper is refused: Skin throws, and the head slot
    // stays at null.
    skins.customItemTypeEquipers = {std::make_shared<HatOverShortHair>()};
    skins.Equip("hats/red_cap", ItemType::Hat);
    EXPECT_EQ(skins.Skin()->GetSkinNameInSlot(DollSlot::Hair), "short");
    EXPECT_THROW(skins.Equip("front_head/front_brown_head", ItemType::Skin), std::invalid_argument);
    EXPECT_EQ(skins.Skin()->GetSkinNameInSlot(DollSlot::Head), "null");
}

TEST(Dressing, ARepackedDollLooksTheSame) {
    Play game(dollScene);
    auto& skins = game.Get<SkinController>("Doll");
    skins.SetSkin(Looks::GetInitialSkin(Character::Tobi));
    skins.SetStanding(StandingPose::ThreeQuarters);
    const auto before = Seen(game.Get<WorldSkeleton>("Doll"));
    // Repacking gathers what she wears into one new skin. It is done in the three-quarter pose, so
    // that must be kept too, and not only the clothes.
    skins.Repack();
    EXPECT_EQ(skins.GetSkin()->name, "repackedNew");
    EXPECT_EQ(Seen(game.Get<WorldSkeleton>("Doll")), before);
}

TEST(Dressing, ADollOnACardLosesHerShadowWithEachNewBody) {
    // The card's initializer names its own object as the one to call afterwards, and
    // ShadowDisabler sits there. The plain doll is the counter-check that the shadow is there at
    // all.
    Play game(R"({ "Doll": { "WorldSkeleton": { "data": "doll" }, "SkeletonAnimationInitializer": {} },
        "Card": { "WorldSkeleton": { "data": "doll" }, "SkeletonAnimationInitializer": { "postInitializers": ["."] }, "ShadowDisabler": {} } })");
    // The second doll matters: a new body brings a new shadow, so taking it away once at the start
    // would not do.
    for (const Character who : {Character::Avatar, Character::Mira}) {
        for (const char* doll : {"Doll", "Card"})
            game.Get<SkeletonAnimationInitializer>(doll).Initialize(who);
        EXPECT_THAT(Seen(game.Get<WorldSkeleton>("Doll")), testing::Contains(testing::HasSubstr("shadow")));
        EXPECT_THAT(Seen(game.Get<WorldSkeleton>("Card")),
                    testing::Not(testing::Contains(testing::HasSubstr("shadow"))));
    }
}
