#pragma once

#include "engine/Engine.h"

namespace GameResources {

/// What can be counted. The names are parts of saved keys. The game uses diamonds.
enum class ResourceType : std::int32_t { None, Diamonds, Eggs, Sun, Pumpkin, Snowflake };

/// How much the player has of one thing. Each change is on the device at once.
///
///     auto diamonds = ResourceSystem::GetResource(ResourceType::Diamonds);
///     diamonds->Add(5);
///     ResourceViewInteractive::Accrue(5, ResourceType::Diamonds, where);   // they fly into the counter
class Resource : public Engine::Tracked {
public:
    /// `count`: for players who have none saved.
    Resource(int count, ResourceType type);

    ResourceType Type() const { return type; }
    int Count() const { return count; }
    /// Takes any value, and tells it also when it is the same.
    void SetCount(int value);
    /// For rewards: stops at the highest count there is.
    void Add(int gain);
    int PrevCount() const { return prevCount; }
    /// Another one after each change.
    const std::string& Guid() const { return guid; }
    bool IsCanConsume(int price) const { return std::int64_t(count) - price >= 0; }

    std::string CountKey() const;
    std::string PrevCountKey() const;
    std::string GuidKey() const;
    /// What is not saved stays as it is. A count that is negative or no number is mended: it becomes the one
    /// before the last change, if that was more than nothing.
    void LoadCountFromPrefs();
    void SaveCountToPrefs() const;

    Event<int, int> OnCountUpdate; ///< the count before and after

private:
    ResourceType type;
    int count;
    int prevCount = 0;
    std::string guid = "00000000-0000-0000-0000-000000000000";
};

/// What the player owns. It outlives scenes.
class ResourceSystem {
public:
    /// The diamonds are one thing for all. Of other types each call makes a new one.
    static std::shared_ptr<Resource> GetResource(ResourceType type);
    /// After another store was opened: the diamonds are what that one says.
    static void Reload();
};

} // namespace GameResources
