/*
 * Turns a table into rows keyed by column name. The text is split into lines, each line into cells
 * that are still raw views of the input, and then each cell below the header becomes an int, a
 * double or a string.
 */
#include "framework/localization/CSVReader.h"

#include "framework/TextParts.h"

namespace KOZ::Localization {

/// At the commas outside quotes: those which an even number of quotes follows.
static std::vector<std::string_view> CellsOf(std::string_view line) {
    std::vector<std::string_view> cells;
    // In a,"b,c",d two quotes are left at the first comma, one at the second and none at the
    // third, so the second stays inside its cell.
    auto quotesLeft = std::ranges::count(line, '"');
    size_t start = 0;
    for (size_t at = 0; at < line.size(); ++at) {
        if (line[at] == '"') --quotesLeft;
        if (line[at] != ',' || quotesLeft % 2 != 0) continue;
        cells.push_back(line.substr(start, at - start));
        start = at + 1;
    }
    cells.push_back(line.substr(start));
    return cells;
}

static CSVReader::Cell ValueOf(std::string_view cell) {
    std::string text(TextParts::Trim(cell, "\""));
    std::erase(text, '\\');
    // Whole numbers are tried first, so 12 is an int and 1.5 a double. Trimming serves the test
    // only: other text keeps its inner white space.
    if (const auto whole = TextParts::ToNumber<int>(TextParts::Trim(text))) return *whole;
    if (const auto number = TextParts::ToNumber<double>(TextParts::Trim(text))) return *number;
    return text;
}

std::vector<CSVReader::Row> CSVReader::Read(std::string_view data) {
    const std::vector<std::string_view> lines = TextParts::Split(data, "\r\n");
    if (lines.empty()) return {};
    const std::vector<std::string_view> names = CellsOf(lines.front());
    std::vector<Row> rows;
    for (size_t line = 1; line < lines.size(); ++line) {
        const std::vector<std::string_view> cells = CellsOf(lines[line]);
        // CellsOf gives at least one cell, so front() is valid even for an empty line. The cell is
        // still raw here: a quoted empty one does not count as empty.
        if (cells.front().empty()) continue;
        Row& row = rows.emplace_back();
        // Cells beyond the last column name are dropped.
        for (size_t i = 0; i < std::min(names.size(), cells.size()); ++i)
            row[std::string(names[i])] = ValueOf(cells[i]);
    }
    return rows;
}

std::string CSVReader::ToText(const Cell& cell) {
    return std::string(TextParts::Trim(std::visit([](const auto& value) { return Text(value); }, cell)));
}

} // namespace KOZ::Localization
