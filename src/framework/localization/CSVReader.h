#pragma once

#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace KOZ::Localization {

/// Reads tables whose first line names the columns, with commas between the cells.
class CSVReader {
public:
    /// What looks like a number is one, also in quotes: "007" is 7.
    using Cell = std::variant<int, double, std::string>;
    /// By the columns' names; a short line lacks the last ones.
    using Row = std::map<std::string, Cell>;

    /// A cell in quotes may hold commas, but no line end; backslashes are dropped. Lines whose first cell is
    /// empty are left out.
    static std::vector<Row> Read(std::string_view data);
    /// Without white space around it.
    static std::string ToText(const Cell& cell);
};

} // namespace KOZ::Localization
