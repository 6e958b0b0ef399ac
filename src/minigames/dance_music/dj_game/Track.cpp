/*
 * Reads a track's chart from the written form of its tune when the asset loads. Each word of the
 * notes takes one step of time, and the digits in it name the lanes.
 */
#include "minigames/dance_music/dj_game/Track.h"

#include <sstream>

namespace RurerEdar::DJGame {

using Engine::Value;

SETTINGS(Track, SettingsAsset)

namespace {

const Value& Member(const Value& record, std::string_view name) {
    const Value* member = record.Find(name);
    if (!member) throw std::runtime_error(Text("the text of a track's tune has no \"", name, "\""));
    return *member;
}

std::vector<TimelineSettings> ChartOf(const Value& tune, float lag) {
    const Value& part = Member(tune, "parts").items.at(0);
    // The step is in beats and the tempo in beats a minute: a step of 0.5 at tempo 120 lasts 0.25
    // s.
    const float stepTime = float(Member(part, "step").number * 60 / Member(tune, "tempo").number);
    const Value& notes = Member(part, "notes");
    std::string text = notes.text;
    for (const Value& line : notes.items) text += " " + line.text;

    std::vector<TimelineSettings> chart;
    std::istringstream words(text);
    int step = 0;
    for (std::string word; words >> word;) {
        // Bar lines take no time. Any other word takes a step, even without a lane in it; "13"
        // sends two notes at once.
        if (word == "|") continue;
        for (const char sign : word)
            if (sign >= '1' && sign <= '3')
                chart.emplace_back(LineType(sign - '0'), float(step) * stepTime + lag);
        ++step;
    }
    return chart;
}

} // namespace

void Track::SortingSettings() { std::ranges::stable_sort(SoundsSettings, {}, &TimelineSettings::Time); }

void Track::OnLoaded() {
    // The chart saved with the asset stays as it is.
    if (writtenIn.empty()) return;
    // A file that cannot be read counts as empty, so Member then throws with the name of the
    // sound.
    const Value tunes = Value::Parse(Engine::Content::Read(writtenIn).value_or("{}"));
    SoundsSettings = ChartOf(Member(tunes, Sound->Name()), lag);
}

} // namespace RurerEdar::DJGame
