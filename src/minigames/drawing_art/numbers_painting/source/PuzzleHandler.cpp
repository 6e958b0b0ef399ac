/*
 * Turns a template into a picture that can be coloured. `BuildPuzzle` copies the template, has its
 * description parsed and calls `InitPuzzleEditor`, which makes a region with a label, masks and
 * colliders out of each layer but the contour; only then is the picture switched on. Sprites and
 * described layers find each other by name alone.
 */
#include "minigames/drawing_art/numbers_painting/source/PuzzleHandler.h"
#include "foundation/AssetsKeys.h"

#include "minigames/drawing_art/numbers_painting/picture/PaintingWriter.h"

using Engine::SpriteRenderer;

namespace Game::DrawClub::NumbersPainting {

COMPONENT(PuzzleHandler, Component)

constexpr const char* contourName = "Contour";
constexpr const char* pictureLayer = "Picture_NumbersPainting"; // what a snapshot shows
constexpr int contourOrder = -100;
constexpr int labelOrder = 100;           // over all regions, so that all labels go out in one call
constexpr Vec3 topLeft{-5.12f, 5.12f, 0}; // a drawing of 1,024 pixels is centred on the picture
constexpr float maskRim = 0.5f;           // the alpha at which a region's sprite ends

namespace {

// Pixels count downwards and the scene's y upwards: (512, 256) becomes (5.12, -2.56), which the
// shift by `topLeft` takes to (0, 2.56).
Vec3 PlaceOf(Vec2 pixels) { return Vec3(pixels.x, -pixels.y, 0) / PuzzleHandler::PIXELS_PER_UNIT; }

Ref<Engine::TextRenderer> NewLabel(const LayerColor& layer, Object& region) {
    const auto label = Object::New<Engine::TextRenderer>("Label", &region);
    label->transform->SetLocalPosition(PlaceOf(layer.textPos));
    label->style.size = layer.sizeOfText / PuzzleHandler::PIXELS_PER_UNIT;
    label->style.bold = true;
    label->SetOrder(labelOrder);
    return label;
}

} // namespace

Ref<Puzzle> BuildPuzzle(int id, Vec3 at) {
    using Game::Scripts::AssetsManagement::AssetsKeys::PUZZLE_PREFIX;
    const Ref<PuzzleHandler> original = Resources::Load<PuzzleHandler>(Text(PUZZLE_PREFIX, id));
    if (!original) return nullptr;
    const Ref<PuzzleHandler> handler = CopyAt(*original, at);
    // Kept apart because `InitPuzzleEditor` destroys the handler, which can't be asked for its
    // object afterwards.
    const Ref<Object> picture = handler->object;
    // The parser keeps only the last description, so it has to read this one right before the
    // regions are built.
    handler->puzzleDatabase->DeParsing(*handler->colorFile);
    handler->InitPuzzleEditor();
    picture->SetActive(true);
    return picture->Get<Puzzle>();
}

void PuzzleHandler::InitPuzzleEditor() {
    Ref<Puzzle> puzzle = Get<Puzzle>();
    if (!puzzle) {
        puzzle = object->Add<Puzzle>();
        puzzle->PaintingWriter = object->Add<PaintingWriter>();
    }
    // Filled before regions are added under the same holder, so that none of them is taken for a
    // sprite.
    for (Object* child : PartsHolder->Children()) sprites.emplace(child->name, child);
    PlaceContour();

    std::vector<std::vector<Color>> numbers; // the colours of each
    for (const LayerColor& layer : puzzleDatabase->layerColors) {
        if (layer.layerName == contourName) continue;
        const Ref<PuzzlePart> region = AddRegion(layer);
        // Layers with equal colour lists share a number. Red, blue, red gives 0, 1, 0: a list not
        // found yet yields the end, whose index is the next free number. The order within a list
        // counts, so red-blue and blue-red are two numbers.
        region->id = int(std::ranges::find(numbers, layer.colors) - numbers.begin());
        if (region->id == int(numbers.size())) numbers.push_back(layer.colors);
        puzzle->PuzzleParts.push_back(region);
    }
    // Contour, labels and masks are placed relative to the holder, so one shift moves them all.
    PartsHolder->transform->SetLocalPosition(topLeft);
    // Must stay last: no member may be used after it.
    DestroyNow(this);
}

void PuzzleHandler::PlaceContour() {
    const DeParserContour& contour = puzzleDatabase->contour;
    if (contour.name != contourName || !sprites.contains(contourName)) return;
    Object& sprite = *sprites[contourName];
    sprite.transform->SetLocalPosition(PlaceOf({contour.left, contour.top}));
    sprite.Get<SpriteRenderer>()->SetOrder(contourOrder);
    sprite.SetLayer(Engine::Layers::Find(pictureLayer));
}

Ref<PuzzlePart> PuzzleHandler::AddRegion(const LayerColor& layer) {
    const auto region = Object::New<PuzzlePart>(layer.layerName, PartsHolder.Get());
    // Three sub-layers get 3, 2 and 1. That is above the contour, and below the labels as long as
    // there are fewer than 100.
    int order = int(layer.subLayerColors.size()); // the first is on top
    for (const SubLayerColor& sublayer : layer.subLayerColors) AddSublayer(*region, sublayer, order--);
    region->text = NewLabel(layer, *region->object);
    return region;
}

void PuzzleHandler::AddSublayer(PuzzlePart& region, const SubLayerColor& sublayer, int order) {
    // A sub-layer without a sprite is left out, so a region may end up with no layers. The check
    // also keeps `[]` below from adding an empty entry.
    if (!sprites.contains(sublayer.name)) return;
    Object& sprite = *sprites[sublayer.name];
    const auto part = sprite.Add<SublayerPart>();
    part->puzzlePart = &region;
    part->colorOfSublayer = sublayer.color;
    part->spriteRenderer = sprite.Get<SpriteRenderer>();
    part->spriteRenderer->SetOrder(order);
    sprite.SetLayer(Engine::Layers::Find(pictureLayer));
    // On the sprite's own object, where `SublayerPart::SetEnableCollider` looks for it.
    sprite.Add<Engine::PolygonCollider>();

    const auto mask = Object::New<Engine::SpriteMask>(Text("Mask of layer: ", sublayer.name), region.object);
    mask->transform->SetLocalPosition(PlaceOf(sublayer.partPos));
    mask->sprite = part->spriteRenderer->sprite;
    mask->solidFrom = maskRim;
    mask->SetEnabled(false);
    // The mask's object has the place and the sprite hangs under it without an offset, so both
    // cover the same spot.
    sprite.SetParent(mask->object, Keep::Zero);
    part->spriteMask = mask;
    region.sublayerParts.push_back(part);
}

} // namespace Game::DrawClub::NumbersPainting
