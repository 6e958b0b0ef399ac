#include "framework/platform/RemoteConfig.h"

#include "engine/device/Device.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ::Services {

namespace {

using IService = RemoteConfig::IService;
using KeyNotFound = RemoteConfig::KeyNotFound;

class InvalidService : public IService {
public:
    InvalidService() : IService("RemoteConfig update") { LoadableObject::Dispose(); }

    float Progress() const override { return 1; }
    std::string GetString(const std::string& key) const override { throw KeyNotFound(key); }
    int GetInt(const std::string& key) const override { throw KeyNotFound(key); }
    bool GetBool(const std::string& key) const override { throw KeyNotFound(key); }
    RemoteConfig::Dictionary GetDictionary(const std::string& key) const override { throw KeyNotFound(key); }

protected:
    Steps GetInstruction() override { co_return; }
};

std::shared_ptr<IService> service;

std::shared_ptr<IService> PhonesService() {
    try {
        return RemoteConfig::createService();
    } catch (...) {
        Log::Exception(std::current_exception(), "Remote settings:");
        return nullptr;
    }
}

template <class T>
T Read(T (IService::*get)(const std::string&) const, const std::string& key, T otherwise, bool throws) {
    try {
        return (RemoteConfig::GetService().*get)(key);
    } catch (...) {
        if (throws) throw;
        return otherwise;
    }
}

} // namespace

void RemoteConfig::Reset() { service = nullptr; }

IService& RemoteConfig::GetService() {
    if (!service && Engine::Device::IsMobile()) service = PhonesService();
    if (!service) service = std::make_shared<InvalidService>();
    return *service;
}

bool RemoteConfig::IsUpdated() { return service && service->IsDone(); }

void RemoteConfig::Update(Callback<> callback) {
    if (GetService().IsDone())
        callback();
    else
        service->OnUpdated.Add(std::move(callback));
}

void RemoteConfig::UpdateWhileSceneLoading() {
    SceneLoaderBase::AddLoadable(GetService().shared_from_this());
}

std::string RemoteConfig::GetString(const std::string& key, std::string otherwise, bool throwOnNotFound) {
    return Read(&IService::GetString, key, std::move(otherwise), throwOnNotFound);
}

int RemoteConfig::GetInt(const std::string& key, int otherwise, bool throwOnNotFound) {
    return Read(&IService::GetInt, key, otherwise, throwOnNotFound);
}

bool RemoteConfig::GetBool(const std::string& key, bool otherwise, bool throwOnNotFound) {
    return Read(&IService::GetBool, key, otherwise, throwOnNotFound);
}

RemoteConfig::Dictionary RemoteConfig::GetDictionary(const std::string& key, Dictionary otherwise,
                                                     bool throwOnNotFound) {
    return Read(&IService::GetDictionary, key, std::move(otherwise), throwOnNotFound);
}

} // namespace KOZ::Services
