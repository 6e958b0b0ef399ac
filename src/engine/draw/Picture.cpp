#include "engine/draw/Picture.h"

#include "engine/draw/Atlas.h"

namespace Engine {

Picture::~Picture() { Atlas::Remove(*this); }

void Picture::Renew() {
    std::lock_guard lock(readyLock);
    ready = nullptr;
    isWanted = false;
    waits = layer >= 0;
    changed.reset();
    former.reset();
}

void PixelPicture::RenewPart(Part part) {
    const bool isAllDue = reduced != 1 || (waits && !changed);
    if (waits && changed)
        part = {std::min(part.left, changed->left), std::min(part.top, changed->top),
                std::max(part.right, changed->right), std::max(part.bottom, changed->bottom)};
    Renew();
    if (!isAllDue) changed = part;
}

void Picture::Prepare() {
    const int wanted = Atlas::ReductionFor(*this);
    const auto isThere = [&] {
        std::lock_guard lock(readyLock);
        return (ready && readyReduced <= wanted) || (isPlaced && reduced <= wanted);
    };
    if (isThere()) return;
    auto pixels = AtlasPixels::Of(*this, wanted);
    if (isThere()) return; // the frame could not wait
    std::lock_guard lock(readyLock);
    ready = std::move(pixels);
    readyReduced = wanted;
}

void Picture::ForgetBlurred() {
    std::lock_guard lock(readyLock);
    if (readyReduced > Atlas::ReductionFor(*this)) ready = nullptr;
}

} // namespace Engine
