/*
 * Fetches a shop's entry on a game and turns the answer into an ApplicationInfo. LoadAppInfo
 * starts the request, OnAppPageLoaded takes the answer, and Read picks the parser: text markers
 * for Android's page, JSON for every other platform. The result, even none, goes to the callbacks
 * in onLoaded. What is known beforehand in info is looked at only when an Android page is parsed.
 */
#include "framework/store/ApplicationInfoLoader.h"

#include "engine/device/Files.h"
#include "framework/KOZSettings.h"
#include "framework/Utils.h"

namespace KOZ::AppStore {

using Language = Languages::Language;

// A page of 420,000 bytes is searched in its last 70,000 only; one of exactly 400,000 is searched
// whole.
constexpr size_t longPage = 400'000, headOfLongPage = 350'000;  // bytes; that head is all scripts
// A text of 100 characters stays whole; one of 101 becomes its first 95 and three points.
constexpr size_t longestDescription = 100, cutDescription = 95; // characters
constexpr auto failedPageFile = "LastPageAdContent.data";       // for whoever has to mend the markers

constexpr struct {
    Language language;
    const char *android, *ios;
} codes[] = {
    {Language::Arabic, "ar", "bh"},    {Language::Chinese, "zh", "hk"},  {Language::Czech, "cs", "cz"},
    {Language::Danish, "da", "dk"},    {Language::Dutch, "nl", "nl"},    {Language::Finnish, "fi", "fi"},
    {Language::French, "fr", "fr"},    {Language::German, "de", "de"},   {Language::Greek, "el", "gr"},
    {Language::Italian, "it", "it"},   {Language::Japanese, "ja", "jp"}, {Language::Korean, "ko", "kr"},
    {Language::Norwegian, "no", "no"}, {Language::Polish, "pl", "pl"},   {Language::Portuguese, "pt", "pt"},
    {Language::Romanian, "ro", "ro"},  {Language::Russian, "ru", "ru"},  {Language::Spanish, "es", "es"},
    {Language::Swedish, "sv", "se"},   {Language::Thai, "th", "th"},     {Language::Turkish, "tr", "tr"},
};

// ---- addresses ----

const char* ApplicationInfoLoader::GetLanguageISO2(Language language, Platform platform) {
    const bool isAndroid = platform == Platform::Android;
    // Swedish gives "sv" for Android and "se" otherwise. A language without a row gets the
    // fallback behind the loop.
    for (const auto& row : codes)
        if (row.language == language) return isAndroid ? row.android : row.ios;
    return isAndroid ? "en" : "us";
}

std::string ApplicationInfoLoader::GetAndroidAppInfoURL(const std::string& appId, Language language) {
    return Text(KOZSettings::Settings().android_store_host, "/store/apps/details?id=", appId,
                "&hl=", GetLanguageISO2(language, Platform::Android));
}

static std::string LookUp(Language language) {
    return Text(KOZSettings::Settings().ios_lookup_host, '/',
                ApplicationInfoLoader::GetLanguageISO2(language, Engine::Device::Platform::IOS), "/lookup");
}

std::string ApplicationInfoLoader::GetiOSAppInfoURL(const std::string& appId, Language language) {
    return Text(LookUp(language), "?bundleId=", appId);
}

std::string ApplicationInfoLoader::GetiOSAppInfoURLByiTunesId(const std::string& id, Language language) {
    return Text(LookUp(language), "?id=", id);
}

// ---- asking ----

const Engine::WebRequest* ApplicationInfoLoader::LoadAppInfo(const std::string& url) {
    // The captured pointer keeps the loader alive while the loader holds the request; the reset in
    // OnAppPageLoaded or Abort breaks that ring. A shared_ptr must already own the loader, or
    // shared_from_this throws.
    operation = StorePage::Request(url, [self = shared_from_this()](const Engine::WebRequest& answer) {
        self->OnAppPageLoaded(answer);
    });
    return Operation();
}

void ApplicationInfoLoader::OnAppPageLoaded(const Engine::WebRequest& answer) {
    const std::optional<ApplicationInfo> result = Read(answer);
    // Comes after Read, as it destroys the request held here. The callbacks then find Operation()
    // null.
    operation.reset();
    // Each round takes the whole list and leaves an empty one, so a callback may add to onLoaded
    // without upsetting the loop; what it adds gets the same result.
    while (!onLoaded.empty()) // more may join meanwhile
        for (const ApplicationInfo::Result& callback : std::exchange(onLoaded, {})) callback(result);
}

std::optional<ApplicationInfo> ApplicationInfoLoader::Read(const Engine::WebRequest& answer) const {
    if (!answer.Error().empty())
        Log::Warning(Text("Load Application Page error:", answer.Error()));
    else if (answer.Body().empty())
        Log::Error("Application info loaded empty data");
    else
        return platform == Platform::Android ? ParseAndroidPage(answer.Body()) : ParseiOSPage(answer.Body());
    return std::nullopt;
}

// ---- Android's page ----

/// The first picture that is as wide as the icon.
static std::optional<std::string> FindIcon(StorePage& page) {
    // Pass moves the caller's page too, so the search for the name goes on behind the icon's
    // marker.
    while (page.Pass({"<img src=\""}))
        if (std::string address = page.UpTo("\""); address.find("=w240") != address.npos) return address;
    return std::nullopt;
}

static void KeepFailedPage(std::string_view text) {
    try {
        Engine::Files::Write(std::filesystem::absolute(failedPageFile), text);
    } catch (const std::exception&) {} // the failure itself is in the log
}

static std::string Shortened(const std::string& text) {
    std::vector<size_t> characters; // where each begins
    // In UTF-8 a byte of the form 10xxxxxx continues a character. Only the others are noted, so
    // the cut never falls inside a character.
    for (size_t at = 0; at < text.size(); ++at)
        if ((text[at] & 0xC0) != 0x80) characters.push_back(at);
    return characters.size() > longestDescription ? text.substr(0, characters[cutDescription]) + "..." : text;
}

/// All of the first text between two tags that has a point in it.
static std::string ReadVersion(StorePage page) {
    // The page is a copy, so the caller's place stays. With div>1.2.3< ahead, this holds div>1, of
    // which 1 is kept, and the text up to the next < adds 2.3.
    const std::string before = page.UpTo(".");
    if (!page.Pass({"."})) return "";
    return Text(before.substr(before.rfind('>') + 1), '.', page.UpTo("<"));
}

std::optional<ApplicationInfo> ApplicationInfoLoader::ParseAndroidPage(std::string_view text) const {
    if (text.size() > longPage) text.remove_prefix(headOfLongPage);
    StorePage page(text);
    const std::optional<std::string> icon = FindIcon(page);
    if (!icon) {
        Log::Warning("Parse wrong Applciation page");
        KeepFailedPage(text);
        return std::nullopt;
    }
    // Works on a copy, so info stays as it was. A missing marker leaves its field at the known
    // value and the page where it stood. The blocks below must keep the page's own order, because
    // Pass only looks forward.
    ApplicationInfo read = info;
    read.artworkUrl100 = *icon;
    if (page.Pass({"itemprop=\"name\">", ">"})) read.trackName = Utils::UnencodeHtml(page.UpTo("<"));
    if (page.Pass({"href=\"/store/apps/dev"})) read.artistId = "store/apps/dev" + page.UpTo("\"");
    if (page.Pass({"data-screenshot-item-index=", "srcset=\""})) {
        // From "a.png 2x, b.png 3x" the text before the first space is kept, "a.png".
        const std::string sources = page.UpTo("\"");
        read.SetImageURL(sources.substr(0, sources.find(' ')));
    }
    if (page.Pass({"<meta itemprop=\"description\" ", "content=\""}))
        read.description = Shortened(page.UpTo("\">"));
    if (page.Pass({">Current Version<"})) read.version = ReadVersion(page);
    return read;
}

// ---- the look-up service ----

namespace {

struct AppiOSLookup {
    std::vector<ApplicationInfo> results;
    FIELDS(results)
};

/// The service may write what we keep as texts as numbers.
struct LookUpNumbers {
    struct Ids {
        std::int64_t trackId = 0, artistId = 0;
        FIELDS(trackId, artistId)
    };
    std::vector<Ids> results;
    FIELDS(results)
};

} // namespace

std::optional<ApplicationInfo> ApplicationInfoLoader::ParseiOSPage(std::string_view page) {
    AppiOSLookup lookup;
    if (!Engine::FromJson(page, lookup) || lookup.results.empty()) {
        Log::Error("AppiOSLookup is empty");
        return std::nullopt;
    }
    ApplicationInfo& first = lookup.results.front();
    LookUpNumbers numbers;
    // The same text is read a second time, now for numbers. A zero means that none was read, and
    // the first reading's text stays.
    if (Engine::FromJson(page, numbers) && !numbers.results.empty()) {
        const LookUpNumbers::Ids& ids = numbers.results.front();
        if (ids.trackId != 0) first.trackId = Text(ids.trackId);
        if (ids.artistId != 0) first.artistId = Text(ids.artistId);
    }
    return first;
}

} // namespace KOZ::AppStore
