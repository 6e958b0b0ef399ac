/*
 * Changes small areas of a texture and checks that the partial uploads, patched into a copy of the
 * first whole one, give the same bytes as a fresh whole upload. Patch plays the part of the
 * graphics chip's memory here, so the halved levels are compared too.
 */
#include "Play.h"

#include "engine/draw/Atlas.h"
#include "engine/draw/TextureArea.h"

using namespace Engine;

namespace {

/// Writes an upload into the whole one that it is a part of, level by level.
void Patch(Atlas::Upload& whole, const Atlas::Upload& part) {
    // The levels lie one after another in both buffers. A part that begins 16 pixels to the right
    // begins 4 pixels, or 16 bytes, into the row at the level halved twice.
    const uint8_t* from = part.pixels->data();
    uint8_t* level = whole.pixels->data();
    for (int halved = 0; halved < AtlasPixels::levels; ++halved) {
        const int row = (whole.width >> halved) * 4, partRow = (part.width >> halved) * 4;
        uint8_t* to = level + ((part.y - whole.y) >> halved) * row + ((part.x - whole.x) >> halved) * 4;
        for (int y = 0; y < part.height >> halved; ++y, from += partRow, to += row)
            std::copy_n(from, partRow, to);
        level += row * (whole.height >> halved);
    }
}

} // namespace

TEST(TextureArea, UploadsLittleAndShowsTheSameAsTheWhole) {
    // The second and third areas reach over the texture's edges. The last frame changes two areas,
    // which must come in one upload, since only the first one is patched in.
    const std::vector<std::vector<TextureArea>> frames = {
        {{41, 30, 60, 47}}, {{-9, -9, 5, 3}}, {{190, 140, 230, 170}}, {{10, 60, 14, 66}, {30, 70, 33, 75}}};
    const Ref<Texture> texture = Texture::New(203, 150, {10, 20, 30, 255});
    const auto upload = [&] {
        Atlas::BeginFrame();
        Atlas::BeginFrame(); // what earlier tests showed is out of view by now
        Atlas::Place(*texture->GetPicture());
        return Atlas::TakeUploads().at(0);
    };
    Atlas::Upload shown = upload();
    for (const auto& areas : frames) {
        for (const TextureArea area : areas) {
            for (int x = area.left; x < area.right; ++x)
                for (int y = area.bottom; y < area.top; ++y)
                    texture->Set(x, y, {1, float(x % 2), float(y % 3), 0.5f});
            UploadArea(*texture, area);
        }
        const Atlas::Upload part = upload();
        EXPECT_LT(part.pixels->size(), shown.pixels->size() / 20);
        Patch(shown, part);
        // Marks the whole texture as changed, so the next upload is complete and can be compared
        // with the patched copy.
        texture->Upload();
        EXPECT_TRUE(*upload().pixels == *shown.pixels) << areas[0].left;
    }
    // Only one pixel is marked, but once the uploads are forgotten the whole picture must go up
    // again.
    UploadArea(*texture, {0, 0, 1, 1});
    Atlas::ForgetUploads();
    EXPECT_EQ(upload().width, shown.width) << "after the textures were lost";
}
