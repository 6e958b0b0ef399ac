#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// What an offer makes of a change of scenes.
enum class OfferReply : std::uint8_t {
    Skipped,     ///< it goes on as it was meant
    ShownNoAds,  ///< it leads to the offer's own scene; the one that was asked for comes when the offer is
                 ///< done
    ShowWithAds, ///< it waits until an ad that fills the screen has gone
};

/// Is asked during every change of scenes, behind the dark screen, whether it has something to show or to do.
/// See `SceneLoaderBase::AddOffer`.
class ISceneOffer {
public:
    virtual ~ISceneOffer() = default;

    /// Higher ones are asked first.
    virtual int Priority() const = 0;
    /// An empty one is not taken into the list.
    virtual bool IsEmpty() const { return false; }
    /// One that is no longer valid leaves the list.
    virtual bool IsValid() const { return true; }
    virtual OfferReply TryShow(const std::string& current, const std::string& target) = 0;
    /// The scenes that it cares about.
    virtual const std::vector<std::string>& ScenesList() const {
        static const std::vector<std::string> none;
        return none;
    }
    /// Its own scene, if it has one.
    virtual std::string OfferScene() const { return {}; }
};

} // namespace KOZ
