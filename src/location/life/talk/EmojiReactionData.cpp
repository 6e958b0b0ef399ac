#include "location/life/talk/EmojiReactionData.h"

namespace Location {

SETTINGS(EmojiReactionData, SettingsAsset)
SETTINGS(EmojiDialogueData, SettingsAsset)

EmojiRow EmojiLoader::GetEmojiReactions(ReactionsTypes kind, const std::vector<WishType>& wishes) {
    const char* folder = kind == ReactionsTypes::Reactions ? "EmojiReactions/" : "EmojiWishes/";
    EmojiRow row;
    for (WishType wish : wishes)
        row.push_back(Resources::Load<EmojiReactionData>(Text(folder, Engine::EnumName(wish))));
    Log::Message(Text("DATA COUNT: ", row.size()));
    return row;
}

} // namespace Location
