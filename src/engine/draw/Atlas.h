#pragma once

#include "engine/draw/AtlasPixels.h"
#include "engine/draw/FreeRoom.h"
#include "engine/draw/Picture.h"

namespace Engine {

/// The texture array's places. Works without OpenGL: what waits for its upload is handed over when a picture
/// is due.
class Atlas {
public:
    /// Pixels, of each layer: with their rims, 2 x 2 pictures of 1,024 fit, and 4 x 4 of 512.
    static constexpr int side = 2112;
    static constexpr int mostLayers = 10; ///< 24 MB each
    static constexpr int largest = side - 2 * AtlasPixels::rim;
    /// The chip holds all pictures half as sharp, so none is halved before.
    static inline std::atomic<bool> isCoarse = false;

    /// Call once a frame, before pictures are used.
    static void BeginFrame();
    /// Empties the array for a new scene that has loaded so many pixels. Its first frame sizes the array for
    /// them, by how large it shows its pictures: to grow in play costs a hitch.
    static void StartAnew(int64_t pixels = 0);
    /// What is shown at this share of its size or smaller is kept at half size; enlarged sixfold, one still
    /// sees no difference.
    static constexpr float halfIsEnough = 0.6f;
    /// Gives the picture a place. False when all layers are full of what is in view: see `MakeRoom`.
    static bool Place(Picture& picture, bool isLarge = true) {
        if (isLarge) NoteLarge(picture);
        return (picture.lastUsed == frame && picture.layer >= 0) || PlaceAnew(picture);
    }
    /// It is shown larger than `halfIsEnough`, or soon will be.
    static void NoteLarge(Picture& picture) {
        if (!picture.isShownLarge) picture.isShownLarge = true;
    }
    /// After pictures have found no place: others move for them, or the array grows. At its limit all of this
    /// frame are placed anew, the largest ones reduced as far as it takes. What was kept at half size and is
    /// shown larger now gets sharp: a few pictures in each frame, once `LookAhead` has them ready, but all at
    /// once for a photo. True when any has moved; what was drawn so far lacks them or points at old places,
    /// and must be drawn again.
    static bool MakeRoom(bool forPhoto = false);
    static void Remove(Picture& picture);
    /// Keeps it until the frame that may show it is over.
    static void Retire(std::shared_ptr<Picture> picture);

    /// What stands in the array already and only moves, with its rim. Old and new places may overlap, so it
    /// goes by way of a copy, where it stands at `copyX`, `copyY`.
    struct Move {
        int fromLayer, fromX, fromY;
        int copyX, copyY;
        int layer, x, y, width, height;
    };
    /// Ask once before the uploads, which may need the places that were left. All come from one layer.
    static std::vector<Move> TakeMoves();

    /// Pixels for one place in the array with its rim, all levels one after the other.
    struct Upload {
        int layer, x, y, width, height;
        std::shared_ptr<std::vector<uint8_t>> pixels;
    };
    /// Some of what has to be uploaded before this frame can be shown, so that not all of it is in memory at
    /// once. Ask until nothing comes.
    static std::vector<Upload> TakeUploads();
    static int64_t WaitingPixels();
    /// While the screen is dark, a new scene's pictures may come over several frames, where work is shared
    /// between them. What was seen just before comes first: the loading picture goes on.
    static inline bool isDark = false;
    /// After the textures were lost: everything has to be uploaded again.
    static void ForgetUploads();
    /// False while the texture holds nothing that is worth keeping.
    static bool IsAnyUploaded();
    static int LayerCount();
    /// How many pixels of each side are in use: half of them while as little is loaded and
    /// shown as at the game's start.
    static int UsedSide();

private:
    static inline int frame = 0;
    static bool PlaceAnew(Picture& picture);
    static bool Put(Picture& picture, int reduced, int layers);
    static bool PutInPlaceOfUnused(Picture& picture);
    static bool IsSharpReady(Picture& picture);
    static void GiveWay(Picture& picture);
    static void ClearALayer();
    static bool PlaceHomeless();
    static void PackAnew();
    static FreeRoom::Box BoxOf(const Picture& picture);
    static void Tidy();
    static void SizeForScene(double share);
    static bool Sharpen(bool allAtOnce);
    static int ReductionFor(const Picture& picture);
    static int ReductionNow(const Picture& picture);
    static Upload NextStripOf(PixelPicture& picture);
    friend class Picture;
};

} // namespace Engine
