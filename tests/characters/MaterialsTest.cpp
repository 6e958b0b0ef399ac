/*
 * Dresses a doll through the skin setters and reads the materials of the first drawing pass, to
 * see which of them come, stay and go. The fixture's catalogue lists one dress under ID 4, and
 * List exchanges the address of its settings, which name materials for kinds of parts. The last
 * tests use the provider and the cleaner directly, and tell a kept resource from a fresh one by
 * its identity or by a changed ID.
 */
#include "OwnContent.h"
#include "Play.h"
#include "characters/looks/MemoryCleaner.h"
#include "characters/looks/SkinSetter.h"
#include "engine/draw/Drawing.h"
#include "engine/skeleton/WorldSkeleton.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using testing::ElementsAre;

namespace {

/// The game's own doll, and a catalogue in which a dress glitters.
struct Materials : testing::Test {
    static constexpr auto cap = "hats/red_cap", dress = "outfits/pink_dancer";

    // Copied before content is built, as members are initialised in the order of their
    // declaration. The constructor adds the later front folder to this list, so that the game's
    // own doll and the test's files can both be found.
    std::vector<std::string> folders = Content::Folders();
    OwnContent content{
        {"materials/Glitter.glsl", "vec4 Shade(vec4 picture, vec2 part, vec2 place) { return picture; }"},
        {"settings/Good.json", Data(R"(["dress"])", R"(["Glitter"])")},
        {"settings/UnknownKind.json", Data(R"(["cape", "dress"])", R"(["Glitter", "Glitter"])")},
        {"settings/TooFew.json", Data(R"(["dress", "hair"])", R"(["Glitter"])")}};
    // Optional, because the game may start only once the constructor has set the folders.
    std::optional<Play> game;
    Catalog catalog;

    Materials() {
        folders.push_back(Content::Folders().front());
        Content::SetFolders(folders);
        game.emplace(R"({ "Camera": { "Camera": {} }, "Doll": { "WorldSkeleton": { "data": "doll" } } })");
        List("Good");
    }
    // Both arguments are JSON arrays that belong together by position: TooFew names dress and hair
    // but has a material for the dress alone.
    static std::string Data(const char* kinds, const char* materials) {
        return Text(R"({ "SkinData": { "ID": 4, "SkinName": ")", dress, R"(", "OriginalMaterialsNames": )",
                    kinds, R"(, "CustomMaterials": )", materials, " } }");
    }
    void List(const char* address) { catalog.SetData({{4, dress, address}}); }
    Ref<SkeletonPlayer> Doll() { return (*game)["Doll"].Get<SkeletonPlayer>(); }
    static void Dress(ISkinSetter& setter) {
        setter.SetSkin(dress);
        setter.SetSkin(cap);
        setter.ApplySkin();
    }
    /// The materials that she is drawn with; "" is the usual one.
    std::set<std::string> Drawn() {
        // A frame has to pass first, or the batches would still show the doll as she was before
        // the last change.
        game->Run(0.1);
        std::set<std::string> names;
        for (const auto& batch : Drawing::Passes()[0]->list.Batches())
            names.insert(batch.material ? batch.material->path : "");
        return names;
    }
};

} // namespace

TEST_F(Materials, OfAListedSkinAreDrawnUntilTheyAreReleasedOrCancelled) {
    SkinSetter setter(Doll(), &catalog);
    Dress(setter);
    EXPECT_THAT(Drawn(), ElementsAre("", "Glitter"));
    setter.ReleaseAllSkins();
    EXPECT_THAT(Drawn(), ElementsAre(""));

    Dress(setter);
    // Nothing was put on the hair, so cancelling there must leave the dress glittering. Each
    // handler here is a new one, so the materials must be found through the doll and not in the
    // handler that applied them.
    SkinHandler(Doll()).CancelMaterial("hair");
    EXPECT_THAT(Drawn(), ElementsAre("", "Glitter"));
    SkinHandler(Doll()).CancelMaterial("dress");
    EXPECT_THAT(Drawn(), ElementsAre(""));
    EXPECT_EQ(Log::Counted().warnings, 0);
}

TEST_F(Materials, ThatAreWrongAreLoggedAndCostOnlyThemselves) {
    const struct {
        const char* address;
        bool glitters;
    } cases[] = {{"UnknownKind", true}, {"TooFew", true}, {"Nowhere", false}};
    // Every case costs exactly one warning, hence the reset of the counts. An unknown kind or a
    // missing material spoils only its own entry, while an address without settings leaves no
    // glitter at all.
    for (const auto& one : cases) {
        Log::ResetCounts();
        List(one.address);
        SkinSetter setter(Doll(), &catalog);
        Dress(setter);
        EXPECT_EQ(Log::Counted().warnings, 1) << one.address;
        EXPECT_EQ(Drawn().contains("Glitter"), one.glitters) << one.address;
        // More entries than the cap alone has: the dress is worn even when its material data
        // fails.
        EXPECT_GT(Doll()->GetSkeleton().GetSkin()->Entries().size(),
                  Doll()->GetRig().FindSkin(cap)->Entries().size());
        // Without this the glitter of TooFew would still be there when Nowhere expects none.
        setter.ReleaseAllSkins();
    }
}

TEST_F(Materials, AreLeftAloneWithoutACatalogue) {
    SkinSetter keyed(SkinHandler(Doll()), std::make_shared<KeyedSkinDataProvider>());
    Dress(keyed);
    EXPECT_THAT(Drawn(), ElementsAre(""));

    // This material is put on by hand, so the plain setter must neither take it off in releasing
    // nor lose it in dressing. The skin that doesn't exist costs one error, and those set after it
    // still work.
    SkinHandler(Doll()).ApplyMaterial("dress", Resources::Load<Material>("Glitter"));
    DefaultSkinSetter plain(Doll());
    plain.ReleaseAllSkins();
    plain.SetSkin("hats/of_long_ago");
    Dress(plain);
    EXPECT_EQ(Log::Counted().errors, 1);
    EXPECT_THAT(Drawn(), ElementsAre("", "Glitter"));
}

TEST_F(Materials, LeaveTheStoreWhenTheyComeBack) {
    ResourcesSkinDataProvider provider(&catalog);
    const Ref<SkinData> lent = provider.GetSkin(4);
    // ID 5 was never lent, so giving it back must not touch the data of ID 4.
    provider.ReleaseSkin(5);
    EXPECT_EQ(Resources::Load<SkinData>("Good"), lent);
    provider.ReleaseSkin(4);
    EXPECT_NE(Resources::Load<SkinData>("Good"), lent);
    EXPECT_THROW(provider.GetSkin(5), std::invalid_argument);
}

TEST_F(Materials, ThatNobodyUsesGoASecondAfterTheLastCleaningWasAskedFor) {
    const auto loaded = [] { return Resources::Load<SkinData>("Good"); };
    loaded()->ID = 99; // a fresh one has 4
    MemoryCleaner::Clear();
    game->Run(0.5);
    MemoryCleaner::Clear();
    game->Run(0.9);
    EXPECT_EQ(loaded()->ID, 99);
    game->Run(0.2);
    EXPECT_EQ(loaded()->ID, 4);
}
