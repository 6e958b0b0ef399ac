#pragma once

#include "engine/draw/Sprite.h"

namespace Engine {

/// The baked pictures: every "*.pack" in the content's folder art. Each holds the pictures of the folder that
/// it is named after.
class Pictures {
public:
    static std::vector<std::string> Names(std::string_view folder = "");
    /// Decodes these ahead, from any thread; names that are no pictures are passed over.
    static void Prepare(const std::vector<std::string>& names);
    /// Of a PNG or JPEG file's bytes, which are decoded only when they are needed, as the baked ones are. 100
    /// pixels fill a unit, or more where it would be longer than `longestSide`. None when the file is
    /// damaged.
    static Ref<Sprite> FromImage(std::string file, float longestSide);
    /// Of all that anybody holds, in view or not.
    static int64_t LoadedPixels();
    /// The names of the same, and whether each has come into view.
    static std::vector<std::pair<std::string, bool>> Loaded();
    /// Hears whose pixels are read.
    static inline std::function<void(const std::string& name)> onRead;

    /// These may come into view in this scene, though nothing holds them yet. Call while it starts; names
    /// that are no pictures are passed over.
    static void Foresee(const std::vector<std::string>& names);
    /// Once the scene stands, and after a game has made much that it shows later: what it holds and doesn't
    /// show is decoded ahead, and what was foreseen. Not what stands somewhere in a room: that is decoded
    /// when it is near.
    static void PrepareHidden();
    /// The UI pictures below an object that will soon be shown.
    static void PrepareBelow(const Object& object);
    /// When another scene comes.
    static void ForgetHidden();

    /// Once a new scene stands and the screen is still dark: its first pictures may take several frames,
    /// where work is shared between them.
    static void BeginInTheDark();
    static bool AreOnTheirWay();
    /// In each frame: those whose pixels weren't there when they came into view, and now are.
    static void ShowLate();

private:
    friend void RegisterDrawing();
    static Asset* Make(const std::string& name);
    static Asset* MakeStandIn(const std::string& name);
};

} // namespace Engine
