/*
 * Keeps a single list of extensions, ordered while they are added, so that attaching is a plain
 * walk which picks out one kind.
 */
#include "framework/debug/HiddenMenuExtension.h"

namespace KOZ::Utility {

namespace {

struct Extension {
    HiddenMenuExtension kind;
    std::string name;
    HiddenMenuExtensions::Attach attach;
    int priority;
};
std::vector<Extension> extensions; // the highest priority first

} // namespace

void HiddenMenuExtensions::Add(HiddenMenuExtension kind, std::string name, Attach attach, int priority) {
    // Inserts before the first entry of lower priority, so equals keep the order of adding: A 0, B
    // 100, C 0 gives B, A, C.
    const auto place = std::find_if(extensions.begin(), extensions.end(),
                                    [&](const Extension& other) { return other.priority < priority; });
    extensions.insert(place, {kind, std::move(name), attach, priority});
}

void HiddenMenuExtensions::AttachAll(HiddenMenuExtension kind, const std::function<Object&()>& place) {
    for (const Extension& extension : extensions) {
        if (extension.kind != kind) continue;
        try {
            // `place` runs only for a matching kind, since it may create rows, and inside the try,
            // so that its own failure is logged too.
            extension.attach(place());
        } catch (...) {
            Log::Exception(std::current_exception(), Text("Hidden menu attach ", Engine::EnumName(kind),
                                                          " extension failed. Target: ", extension.name));
        }
    }
}

} // namespace KOZ::Utility
