#include "Offers.h"
#include "Work.h"
#include "characters/dolls/Character.h"
#include "engine/data/Value.h"

#include <set>

namespace Bake {

using Engine::Text;
using Engine::Value;
using Game::Scripts::CharactersModule::Character;
using std::filesystem::path;

namespace {

const std::vector<std::string> clubs{"WATER_CLUB", "DANCE_CLUB", "SPORT_CLUB", "DRAW_CLUB"};
const std::vector<std::string> kinds{"Skin",  "Hair", "Eyes",    "Brows",   "Lips",  "Dress",
                                     "Shoes", "Hat",  "Glasses", "Earring", "Beads", "Bracelets"};
/// A doll may go without these.
const std::set<std::string> spare{"Brows", "Hat", "Glasses", "Earring", "Beads", "Bracelets"};
const std::vector<std::string> slots{"Hair",  "Eyes",    "Dress", "Lips",      "Hat",  "Earring", "Shoes",
                                     "Brows", "Glasses", "Beads", "Bracelets", "Head", "Body"};

/// What lies on shelves, hangs on mannequins and comes out of balls.
const std::set<std::string> prizes{"Dress", "Shoes", "Hat", "Glasses", "Earring", "Beads", "Bracelets"};

/// A doll that a club has to win.
struct Master {
    std::string name, club;
    uint16_t price = 0;
    Value wears;

    FIELDS(name, club, price, wears)
};

const char* const things = "Wardrobe"; // the templates' folder

std::string Quoted(std::string_view text) {
    std::string quoted;
    Engine::WriteText(quoted, text);
    return quoted;
}

/// Writes what has changed, and removes at the end what has not been written again.
class Folder {
public:
    explicit Folder(path place) : place(std::move(place)) {}

    void Write(const std::string& name, const std::string& text) {
        const path file = place / (name + ".json");
        written.insert(file);
        WriteIfChanged(file, text);
    }
    void RemoveOthers() const {
        for (const path& file : FilesIn(place, ".json"))
            if (!written.contains(file)) std::filesystem::remove(file);
    }

private:
    path place;
    std::set<path> written;
};

Value ReadIfThere(const path& file) { return std::filesystem::exists(file) ? ReadJson(file) : Value(); }

/// A template that says how this thing differs from the others.
std::string Thing(const std::string& id, const std::string& look, const std::string& parts) {
    return Text("{ ", Quoted(id.substr(id.rfind('/') + 1)), R"(: { "template": )", Quoted(look),
                R"(, "UniqueID": { "id": )", Quoted(id), " }, ", parts, " } }\n");
}

std::string ToWear(const std::string& id, const std::string& kind, const std::string& skin,
                   unsigned price = 0, const std::string& picture = "") {
    std::string parts =
        Text(R"("SkinItemButton": { "itemType": )", Quoted(kind), R"(, "skin": )", Quoted(skin),
             R"( }, "ContentItem": { "type": )", price ? R"("Paid")" : R"("Free")");
    if (!picture.empty()) parts += Text(R"(, "mainImage": )", Quoted(picture));
    parts += " }";
    if (price) parts += Text(R"(, "ResourceBilling": { "price": )", price, " }");
    return Thing(id, "Characters/Item", parts);
}

std::string List(const std::vector<std::string>& texts, std::string_view between = ", ") {
    std::string list = "[";
    for (const std::string& text : texts) list += Text(list.size() > 1 ? between : "", text);
    return list + "]";
}

/// Everything of a kind in a club: what is free comes first.
std::vector<std::string> ThingsOf(const std::vector<Offer>& offers, const std::string& kind,
                                  const std::string& club) {
    std::vector<std::string> paths;
    for (const bool paid : {false, true})
        for (const Offer& offer : offers)
            if (offer.kind == kind && (offer.price > 0) == paid && std::ranges::count(offer.clubs, club))
                paths.push_back(Quoted(Text("@", things, "/", offer.skin)));
    return paths;
}

std::string Looks(int id, const Master& master) {
    std::vector<std::string> worn;
    for (const std::string& slot : slots) {
        const Value* skin = master.wears.Find(slot);
        worn.push_back(
            Text(R"({ "_slot": ")", slot, R"(", "SkinName": )", Quoted(skin ? skin->text : "null"), " }"));
    }
    return Text(R"({ "_id": )", id, R"(, "_name": )", Quoted(master.name), R"(, "_skinSlots": )", List(worn),
                " }");
}

/// The first configuration stands for all dolls that players make.
std::string Configurations(const std::vector<Master>& masters) {
    constexpr int firstId = 1000; // players' dolls count from 0
    const std::string common = R"("SkeletonDataAssetPath": "doll", "SkinsCatalog": "Characters/Catalog")";
    std::vector<std::string> configs{
        Text(R"({ "CharacterType": "Avatar", "Character": "Avatar", )", common, " }")};
    for (const Master& master : masters)
        configs.push_back(Text(R"({ "CharacterType": "Master", "Character": )", Quoted(master.name),
                               R"(, "LocationType": )", Quoted(master.club), R"(, "Price": )", master.price,
                               ", ", common,
                               ",\n  \"skin\": ", Looks(firstId + int(configs.size()) - 1, master), " }"));
    return Text("{ \"CompositeConfig\": { \"CharacterConfigs\": ", List(configs, ",\n"), " } }\n");
}

std::string NewDolls(const std::vector<Offer>& offers, const Value& starters, const std::string& club) {
    std::vector<std::string> first, all;
    if (const Value* worn = starters.Find(club))
        for (const auto& [kind, skin] : worn->members)
            first.push_back(
                Text(R"({ "ItemType": )", Quoted(kind), R"(, "Skin": )", Quoted(skin.text), " }"));
    for (const std::string& kind : kinds) {
        std::vector<std::string> variants = ThingsOf(offers, kind, club);
        if (spare.contains(kind))
            variants.insert(variants.begin(), Quoted(Text("@", things, "/null/", kind)));
        all.push_back(Text(R"({ "ItemType": ")", kind, R"(", "Variants": )", List(variants), " }"));
    }
    return Text(R"({ "SkinsDataForClub": { "LocationType": ")", club,
                "\",\n\"DefaultDollSkin\": ", List(first), ",\n\"variants\": ", List(all, ",\n"), " } }\n");
}

/// What can be won and bought in a club; its dolls stand under "Skin".
std::string Prizes(const std::vector<Offer>& offers, const std::vector<Master>& masters,
                   const std::string& club) {
    std::vector<std::string> dolls, all;
    for (const Master& master : masters)
        if (master.club == club) dolls.push_back(Quoted(Text("@", things, "/masters/", master.name)));
    for (const std::string& kind : kinds)
        if (kind == "Skin" || IsPrize(kind))
            all.push_back(Text(R"({ "itemType": ")", kind, R"(", "variants": )",
                               List(kind == "Skin" ? dolls : ThingsOf(offers, kind, club)), " }"));
    return Text(R"({ "CharacterPurchasedData": { "LocationType": ")", club,
                "\", \"dataList\": ", List(all, ",\n"), " } }\n");
}

/// `places` are the names under which dolls wear something there.
void CheckWorn(const path& file, const Value& worn, const std::vector<std::string>& places,
               const std::set<std::string>& skins) {
    for (const auto& [place, skin] : worn.members)
        if (!std::ranges::count(places, place))
            Warn(file, skin.line, Text("nothing is worn as \"", place, "\""));
        else if (!skins.empty() && !skins.contains(skin.text))
            Warn(file, skin.line, Text("no doll can wear \"", skin.text, "\""));
}

std::vector<Master> ReadMasters(const path& file, const std::set<std::string>& skins) {
    std::vector<Master> masters;
    const int before = Warnings();
    for (const Value& written : ReadIfThere(file).items)
        Try(file, written.line, [&] {
            Master master;
            Fill(master, written);
            CheckOffer("Skin", {master.club});
            Character number;
            if (!Engine::EnumFromName(master.name, number))
                throw std::runtime_error(
                    Text("src/characters/dolls/Character.h has no \"", master.name, "\""));
            if (std::ranges::count(masters, master.name, &Master::name))
                throw std::runtime_error(Text("there already is a ", master.name));
            CheckWorn(file, master.wears, slots, skins);
            masters.push_back(std::move(master));
        });
    if (masters.empty() || Warnings() > before) return masters; // who is faulty has been named
    for (int number = 0; Character(number) != Character::NONE; ++number)
        if (const std::string name = Engine::EnumName(Character(number));
            !std::ranges::count(masters, name, &Master::name)) {
            Warn(file, Text("lacks ", name, "; all in src/characters/dolls/Character.h stay"));
            break;
        }
    return masters;
}

Value ReadStarters(const path& file, const std::set<std::string>& skins) {
    Value starters = ReadIfThere(file);
    for (const auto& [club, worn] : starters.members) {
        if (!std::ranges::count(clubs, club)) Warn(file, worn.line, Text("no club \"", club, "\""));
        CheckWorn(file, worn, kinds, skins);
    }
    return starters;
}

/// Those who wait in a club at a player's first visit.
void CheckFirstDolls(const path& file, const std::set<std::string>& skins) try {
    for (const auto& [name, object] : ReadJson(file).members)
        if (const Value* creator = object.Find("CharactersCreatorOnFirstLaunch"))
            if (const Value* first = creator->Find("characterAndSpawnPointMapping"))
                for (const Value& doll : first->items)
                    if (const Value* worn = doll.Find("wears")) CheckWorn(file, *worn, kinds, skins);
} catch (const Told&) {}

} // namespace

void CheckOffer(const std::string& kind, const std::vector<std::string>& offeredIn) {
    if (!std::ranges::count(kinds, kind)) throw std::runtime_error(Text("no kind \"", kind, "\""));
    for (const std::string& club : offeredIn)
        if (!std::ranges::count(clubs, club)) throw std::runtime_error(Text("no club \"", club, "\""));
}

bool IsPrize(const std::string& kind) { return prizes.contains(kind); }

std::string PrizePicture(const Offer& offer) { return "things/" + offer.skin; }

void WriteOffers(const std::vector<Offer>& offers, const std::set<std::string>& skins, const path& content,
                 const path& out) {
    const std::vector<Master> masters = ReadMasters(content / "dolls/masters.json", skins);
    const Value starters = ReadStarters(content / "dolls/starters.json", skins);
    for (const path& club : FilesIn(content / "templates/Location", ".json")) CheckFirstDolls(club, skins);

    Folder templates(out / "templates" / things);
    for (const std::string& kind : spare)
        templates.Write("null/" + kind, ToWear("null/" + kind, kind, "null"));
    for (const Offer& offer : offers) {
        const std::string picture = IsPrize(offer.kind) ? PrizePicture(offer) : "";
        templates.Write(offer.skin, ToWear(offer.skin, offer.kind, offer.skin, offer.price, picture));
    }
    for (const Master& master : masters)
        templates.Write("masters/" + master.name,
                        Thing("masters/" + master.name, "Characters/Master",
                              Text(R"("MasterCharacterPurchasedItem": { "character": )", Quoted(master.name),
                                   R"( }, "ResourceBilling": { "price": )", master.price, " }")));
    templates.RemoveOthers();

    Folder settings(out / "settings");
    settings.Write("Characters/CompositeConfig", Configurations(masters));
    for (const std::string& club : clubs) {
        settings.Write("Characters/" + club, NewDolls(offers, starters, club));
        settings.Write("CharactersPurchasedData/" + club, Prizes(offers, masters, club));
    }
}

} // namespace Bake
