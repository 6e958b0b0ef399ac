#include "framework/debug/KOZDebug.h"

#include "framework/Witness.h"

namespace KOZ {

TEST(LogChannels, NameTheTargetByItsOwnClass) {
    Engine::Play game;
    LogLines log;
    const Component& target = *Object::New<Witness>("Somebody");
    Debug::SetEnabled(KOZDebug::Audio, true);
    Debug::Log(KOZDebug::Audio, target, ": hello");
    Debug::SetAll(false);
    Debug::Log(KOZDebug::Audio, target, ": hush");
    EXPECT_TRUE(log.Has(Log::Type::Message, "KOZ Audio ► Witness: hello"));
    EXPECT_EQ(log.entries.size(), 1u);
}

TEST(LogChannels, MarkTheEndOfATrace) {
    LogLines log;
    Log::Exception(std::runtime_error("no"), "Bell", "Ring\nPeal");
    EXPECT_EQ(log.entries.at(0).trace, "Ring\nPeal\n^^^");
}

} // namespace KOZ
