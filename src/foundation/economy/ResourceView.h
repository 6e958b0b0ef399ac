#pragma once

#include "engine/ui/Label.h"
#include "foundation/economy/Resource.h"

namespace GameResources {

/// A text that shows how much the player has. It follows each change, or is moved on by flights of diamonds.
class ResourceView : public Component {
public:
    ResourceType Type() const { return resourceType; }
    /// The text stays until the next change.
    void SetType(ResourceType to);
    GameResources::Resource& Resource() { return *resource; }

    /// What it shows.
    int TextCount() const { return textCount; }
    void SetTextCount(int to);
    /// Shows what there really is.
    void ForceUpdateTextCount() { SetTextCount(resource->Count()); }
    static void ForceUpdateAll() { OnForceUpdateAll.Raise(); }

    static inline Event<> OnForceUpdateAll;

protected:
    void OnCreated() override;
    void OnStarted() override {
        if (isUpdateOnStart) ForceUpdateTextCount();
    }

private:
    void OnCountUpdate(int prevCount, int newCount);

    ResourceType resourceType = ResourceType::Diamonds;
    Ref<Engine::Label> text;
    bool updateTextByEvent = true; ///< off where flights of diamonds do it
    bool isUpdateOnStart = true;
    bool isUpdateOnAwake = false;
    int textCount = 0;
    std::shared_ptr<GameResources::Resource> resource;
    FIELDS(resourceType, text, updateTextByEvent, isUpdateOnStart, isUpdateOnAwake)
};

} // namespace GameResources
