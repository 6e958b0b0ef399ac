#include "Play.h"

#include "engine/Modules.h"
#include "engine/draw/ImageFile.h"
#include "engine/draw/Sprite.h"

using namespace Engine;
using namespace std::literals;

TEST(Texture, KeepsItsPixelsInAFile) {
    Ref<Texture> texture = Texture::New(3, 2);
    texture->Set(0, 0, {1, 0, 0, 1});
    texture->Set(2, 1, {0, 0, 1, 0.5f});
    texture->Upload();
    const std::string png = texture->ToPng();
    EXPECT_EQ(png.substr(1, 3), "PNG");
    Ref<Texture> again = Texture::FromImage(png);
    ASSERT_TRUE(again);
    EXPECT_EQ(again->Width(), 3);
    EXPECT_EQ(again->Pixels(), texture->Pixels());

    Ref<Texture> plain = Texture::New(16, 16, {200, 100, 50, 255});
    Ref<Texture> jpeg = Texture::FromImage(plain->ToJpeg(95));
    ASSERT_TRUE(jpeg);
    EXPECT_NEAR(jpeg->Get(8, 8).r, 200 / 255.f, 0.02f);
}

TEST(Texture, SaysWhatIsNoPicture) {
    Log::ResetCounts();
    EXPECT_FALSE(Texture::FromImage(""));
    EXPECT_FALSE(Texture::FromImage("\x89PNG and then nothing of use"));
    // SDL_image reads these, too, but not safely, or for ever.
    const std::string png = Texture::New(1, 1)->ToPng(), head = png.substr(0, 33);
    const std::string jpeg = Texture::New(1, 1)->ToJpeg(), scan = "\xff\xda\0\x08\1\1\0\0\x3f\0\0"s;
    for (const std::string& unsafe :
         {"P5 1 1 255 x"s, head + "\0\0\1\0pHYs"s, head + "\0\0\0\0zTXt\x6b\x79\x7b\xf1"s + png.substr(33),
          png.substr(0, 8) + "\0\0\0\0abCd\x78\x06\xe9\xb3"s + png.substr(8),
          jpeg.substr(0, jpeg.find("\xff\xda")) + scan + scan + "\xff\xd9"})
        EXPECT_FALSE(Texture::FromImage(unsafe)) << unsafe;
    EXPECT_EQ(Log::Counted().warnings, 7);
    // A picture that claims 5,000 pixels: a small plain one stands in.
    std::string huge = Texture::New(1, 1)->ToPng();
    for (size_t at : {16, 20}) huge[at + 2] = char(5000 >> 8), huge[at + 3] = char(5000 & 255);
    Ref<Texture> standIn = Texture::FromImage(huge);
    ASSERT_TRUE(standIn);
    EXPECT_LT(standIn->Width(), 1000);
    EXPECT_EQ(Log::Counted().warnings, 8);
    EXPECT_LE(Texture::New(20'000, 2)->Width(), 8192);
    EXPECT_EQ(Log::Counted().warnings, 9);
}

TEST(ImageFile, ItsSizeIsKnownUnlessItIsDamaged) {
    using Size = std::pair<int, int>;
    const auto texture = Texture::New(30, 20, {200, 100, 50, 255});
    const std::string png = texture->ToPng();
    std::string changed = png;
    changed[png.size() / 2] ^= 1;
    EXPECT_EQ(SizeOfImage(png), Size(30, 20));
    EXPECT_EQ(SizeOfImage(texture->ToJpeg()), Size(30, 20));
    for (const std::string& damaged : {changed, png.substr(0, png.size() * 2 / 3), std::string("?")})
        EXPECT_FALSE(SizeOfImage(damaged));
}

TEST(Texture, IsFreedWhenAsked) {
    Ref<Texture> texture = Texture::New(4, 4);
    texture->Release();
    EXPECT_FALSE(texture);
}

TEST(Sprite, IsAPartOfATexture) {
    Ref<Texture> texture = Texture::New(20, 10);
    texture->Set(10, 4, {0, 1, 0, 1});
    texture->Upload();
    Ref<Sprite> sprite = Sprite::New(texture, {10, 4, 10, 6}, {0.5f, 0}, 2);
    EXPECT_EQ(sprite->PixelSize(), Vec2(10, 6));
    EXPECT_EQ(sprite->Bounds(), Rect(-2.5f, 0, 5, 3));
    EXPECT_EQ(sprite->CopyTexture()->Get(0, 0), Color(0, 1, 0, 1));
}

TEST(Sprite, StandsInForMissingArt) {
    RegisterModules();
    Log::ResetCounts();
    Ref<Sprite> sprite = Resources::Load<Sprite>("nobody/drew_this");
    ASSERT_TRUE(sprite);
    EXPECT_TRUE(sprite->IsStandIn());
    EXPECT_EQ(Resources::Load<Sprite>("nobody/drew_this"), sprite);
    EXPECT_EQ(Log::Counted().warnings, 1);
}
