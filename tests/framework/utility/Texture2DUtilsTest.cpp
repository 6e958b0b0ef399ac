#include "framework/spare/utility/Texture2DUtils.h"

#include "TemporaryFolder.h"
#include "engine/device/Files.h"
#include "framework/Witness.h"

namespace KOZ {

struct IconCache : testing::Test {
    TemporaryFolder data;
    Engine::Play game;
    LogLines log;

    IconCache() { Engine::Folders::SetData(data.path); }
    ~IconCache() override { Engine::Folders::SetData({}); }
};

TEST_F(IconCache, GivesBackWhatItGot) {
    EXPECT_FALSE(Texture2DUtils::TryLoadIconFor("farm"));
    EXPECT_FALSE(Texture2DUtils::TryLoadIconFor(""));
    Texture2DUtils::CacheLikeIconFor("farm", *Engine::Texture::New(4, 2, {255, 0, 0, 255}));
    const Ref<Engine::Sprite> icon = Texture2DUtils::TryLoadIconFor("farm");
    EXPECT_EQ(icon->Pivot(), Vec2(2, 1));
    EXPECT_EQ(icon->GetTexture()->Get(3, 1), Color(1, 0, 0, 1));
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(IconCache, DropsAFileThatIsNoPicture) {
    Engine::Files::Write(data / "torn.png", "half of it");
    EXPECT_FALSE(Texture2DUtils::TryLoadSprite(data / "torn.png"));
    EXPECT_TRUE(log.Has(Log::Type::Error, "Can't read content at "));
    EXPECT_FALSE(exists(data / "torn.png"));
}

} // namespace KOZ
