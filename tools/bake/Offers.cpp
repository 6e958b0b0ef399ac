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

std::string TextOf(const Value& record, std::string_view member) {
    const Value* found = record.Find(member);
    return found ? found->text : "";
}

/// A template that says how this thing differs from the others.
std::string Thing(const std::string& id, const std::string& look, const std::string& parts) {
    return Text("{ ", Quoted(id.substr(id.rfind('/') + 1)), R"(: { "template": )", Quoted(look),
                R"(, "UniqueID": { "id": )", Quoted(id), " }, ", parts, " } }\n");
}

std::string ToWear(const std::string& id, const std::string& kind, const std::string& skin, int price = 0,
                   const std::string& picture = "") {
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

std::string Looks(int id, const Value& master) {
    const Value* wears = master.Find("wears");
    std::vector<std::string> worn;
    for (const std::string& slot : slots) {
        const Value* skin = wears ? wears->Find(slot) : nullptr;
        worn.push_back(
            Text(R"({ "_slot": ")", slot, R"(", "SkinName": )", Quoted(skin ? skin->text : "null"), " }"));
    }
    return Text(R"({ "_id": )", id, R"(, "_name": )", Quoted(TextOf(master, "name")), R"(, "_skinSlots": )",
                List(worn), " }");
}

/// The first configuration stands for all dolls that players make.
std::string Configurations(const Value& masters) {
    constexpr int firstId = 1000; // players' dolls count from 0
    const std::string common = R"("SkeletonDataAssetPath": "doll", "SkinsCatalog": "Characters/Catalog")";
    std::vector<std::string> configs{
        Text(R"({ "CharacterType": "Avatar", "Character": "Avatar", )", common, " }")};
    for (const Value& master : masters.items)
        configs.push_back(
            Text(R"({ "CharacterType": "Master", "Character": )", Quoted(TextOf(master, "name")),
                 R"(, "LocationType": )", Quoted(TextOf(master, "club")), R"(, "Price": )", PriceOf(master),
                 ", ", common, ",\n  \"skin\": ", Looks(firstId + int(configs.size()) - 1, master), " }"));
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
std::string Prizes(const std::vector<Offer>& offers, const Value& masters, const std::string& club) {
    std::vector<std::string> dolls, all;
    for (const Value& master : masters.items)
        if (TextOf(master, "club") == club)
            dolls.push_back(Quoted(Text("@", things, "/masters/", TextOf(master, "name"))));
    for (const std::string& kind : kinds)
        if (kind == "Skin" || IsPrize(kind))
            all.push_back(Text(R"({ "itemType": ")", kind, R"(", "variants": )",
                               List(kind == "Skin" ? dolls : ThingsOf(offers, kind, club)), " }"));
    return Text(R"({ "CharacterPurchasedData": { "LocationType": ")", club,
                "\", \"dataList\": ", List(all, ",\n"), " } }\n");
}

/// `places` are the names under which dolls wear something there.
void CheckWorn(const path& file, const Value* worn, const std::vector<std::string>& places,
               const std::set<std::string>& skins) {
    if (!worn) return;
    for (const auto& [place, skin] : worn->members)
        if (!std::ranges::count(places, place))
            Warn(file, skin.line, Text("nothing is worn as \"", place, "\""));
        else if (!skins.contains(skin.text))
            Warn(file, skin.line, Text("no doll can wear \"", skin.text, "\""));
}

} // namespace

void CheckDolls(const path& content, const std::set<std::string>& skins) {
    path file = content / "dolls/masters.json";
    std::set<std::string> names;
    for (const Value& master : ReadIfThere(file).items) {
        CheckWords(file, master, {"name", "club", "price", "wears"});
        try {
            const std::string name = TextOf(master, "name");
            CheckOffer({"", "Skin", {TextOf(master, "club")}, PriceOf(master)});
            Character number;
            if (!Engine::EnumFromName(name, number))
                throw std::runtime_error(Text("src/characters/dolls/Character.h has no \"", name, "\""));
            if (!names.insert(name).second) throw std::runtime_error(Text("there already is a ", name));
        } catch (const std::exception& fault) { Warn(file, master.line, fault.what()); }
        CheckWorn(file, master.Find("wears"), slots, skins);
    }

    file = content / "dolls/starters.json";
    for (const auto& [club, worn] : ReadIfThere(file).members) {
        if (!std::ranges::count(clubs, club)) Warn(file, worn.line, Text("no club \"", club, "\""));
        CheckWorn(file, &worn, kinds, skins);
    }

    for (const path& club : FilesIn(content / "templates/Location", ".json")) try {
            for (const auto& [name, object] : Value::Parse(ReadFile(club)).members)
                if (const Value* creator = object.Find("CharactersCreatorOnFirstLaunch"))
                    if (const Value* first = creator->Find("characterAndSpawnPointMapping"))
                        for (const Value& doll : first->items)
                            CheckWorn(club, doll.Find("wears"), kinds, skins);
        } catch (const Engine::BadText& bad) { Warn(club, bad.line, bad.problem); }
}

int PriceOf(const Value& thing) {
    const Value* price = thing.Find("price");
    return !price ? 0 : price->whole ? int(price->integer) : -1;
}

void CheckOffer(const Offer& offer) {
    if (!std::ranges::count(kinds, offer.kind))
        throw std::runtime_error(Text("no kind \"", offer.kind, "\""));
    for (const std::string& club : offer.clubs)
        if (!std::ranges::count(clubs, club)) throw std::runtime_error(Text("no club \"", club, "\""));
    if (offer.price < 0) throw std::runtime_error("the price is no whole number");
}

bool IsPrize(const std::string& kind) { return prizes.contains(kind); }

std::string PrizePicture(const Offer& offer) { return "things/" + offer.skin; }

void WriteOffers(const std::vector<Offer>& offers, const path& dolls, const path& out) {
    const Value masters = ReadIfThere(dolls / "masters.json"),
                starters = ReadIfThere(dolls / "starters.json");

    Folder templates(out / "templates" / things);
    for (const std::string& kind : spare)
        templates.Write("null/" + kind, ToWear("null/" + kind, kind, "null"));
    for (const Offer& offer : offers) {
        const std::string picture = IsPrize(offer.kind) ? PrizePicture(offer) : "";
        templates.Write(offer.skin, ToWear(offer.skin, offer.kind, offer.skin, offer.price, picture));
    }
    for (const Value& master : masters.items) {
        const std::string name = TextOf(master, "name");
        templates.Write("masters/" + name,
                        Thing("masters/" + name, "Characters/Master",
                              Text(R"("MasterCharacterPurchasedItem": { "character": )", Quoted(name),
                                   R"( }, "ResourceBilling": { "price": )", PriceOf(master), " }")));
    }
    templates.RemoveOthers();

    Folder settings(out / "settings");
    settings.Write("Characters/CompositeConfig", Configurations(masters));
    for (const std::string& club : clubs) {
        settings.Write("Characters/" + club, NewDolls(offers, starters, club));
        settings.Write("CharactersPurchasedData/" + club, Prizes(offers, masters, club));
    }
}

} // namespace Bake
