#pragma once

#include "framework/scenes/LoadableObject.h"

namespace KOZ::Services {

/// Values that are set on a server, by key. The game has no such service, so each read gives its default;
/// a phone's own program may bring one in `createService`.
///
///     const int price = RemoteConfig::GetInt("hat_price", 5);
class RemoteConfig {
public:
    using Dictionary = std::map<std::string, Engine::Value>;

    struct KeyNotFound : std::out_of_range {
        using out_of_range::out_of_range; ///< takes the key
    };

    /// Is done once it has its values. Its reads throw `KeyNotFound` for a key that it does not know.
    class IService : public LoadableObject {
    public:
        using LoadableObject::LoadableObject;

        Event<> OnUpdated;

        virtual std::string GetString(const std::string& key) const = 0;
        virtual int GetInt(const std::string& key) const = 0;
        virtual bool GetBool(const std::string& key) const = 0;
        virtual Dictionary GetDictionary(const std::string& key) const = 0;
    };

    /// Asked once, at first need, and only on phones, which log a failure if there is none.
    static inline std::function<std::shared_ptr<IService>()> createService;
    /// Where there is none: one that is done and knows no key.
    static IService& GetService();

    /// False until somebody has needed the service.
    static bool IsUpdated();
    /// Calls when the values are there; at once if they are.
    static void Update(Callback<> callback);
    /// The next change of scenes waits for the values.
    static void UpdateWhileSceneLoading();

    /// `otherwise` after any failure; with `throwOnNotFound` the failure reaches the caller.
    static std::string GetString(const std::string& key, std::string otherwise, bool throwOnNotFound = false);
    static int GetInt(const std::string& key, int otherwise, bool throwOnNotFound = false);
    static bool GetBool(const std::string& key, bool otherwise, bool throwOnNotFound = false);
    static Dictionary GetDictionary(const std::string& key, Dictionary otherwise,
                                    bool throwOnNotFound = false);

    /// Start-up: forgets the service.
    static void Reset();
};

} // namespace KOZ::Services
