// The layout of pages, cells and the log is that of SQLite's "Database File Format".

#include "engine/home/desktop/PreferenceImage.h"

#include <bit>
#include <fstream>

namespace Engine {
namespace {

using Bytes = std::string_view;

constexpr size_t pageSize = PreferenceDatabase::pageSize;
constexpr char tableLeaf = 13, indexLeaf = 10;                     // the first byte of a page
constexpr size_t leafHeader = 8, logHeader = 32, frameHeader = 24; // bytes
constexpr size_t mostInCell = pageSize - 35; // bytes of a row; a longer one goes on in other pages,
constexpr size_t leastInCell = (pageSize - 12) * 32 / 255 - 23; // and leaves at least these in its cell
constexpr size_t largestFile = 1 << 30;                         // bytes; no store is that large

std::optional<std::string> ReadFile(const std::filesystem::path& file) {
    std::error_code problem;
    const auto size = std::filesystem::file_size(file, problem);
    if (problem || size > largestFile) return std::nullopt;
    std::string bytes(size, 0);
    if (!std::ifstream(file, std::ios::binary).read(bytes.data(), std::streamsize(size))) return std::nullopt;
    return bytes;
}

/// Takes bytes off the front, as many of them as there are.
Bytes Take(Bytes& from, size_t count) {
    const Bytes taken = from.substr(0, count);
    from.remove_prefix(taken.size());
    return taken;
}

std::uint64_t Number(Bytes bytes) {
    std::uint64_t number = 0;
    for (const char byte : bytes) number = number << 8 | std::uint8_t(byte);
    return number;
}

/// Seven bits a byte, until one lacks the highest bit.
std::uint64_t TakeVarint(Bytes& from) {
    std::uint64_t number = 0;
    for (int i = 0; i < 8; ++i) {
        const std::uint64_t byte = Number(Take(from, 1));
        number = number << 7 | (byte & 0x7f);
        if (byte < 0x80) break;
    }
    return number;
}

/// Puts the pages of all finished writes in their places.
void PlayLog(Bytes log, std::string& file) {
    if (log.size() < logHeader) return;
    const Bytes header = Take(log, logHeader);
    const size_t size = Number(header.substr(8, 4));
    if (size == 0) return;
    const size_t lastPage = (file.size() + log.size()) / size + 1; // higher numbers are damage
    std::vector<std::pair<size_t, Bytes>> pending;
    while (log.size() >= frameHeader + size) {
        const Bytes frame = Take(log, frameHeader);
        const size_t page = Number(frame.substr(0, 4));
        const bool isLeftOver = frame.substr(8, 8) != header.substr(16, 8); // from an earlier log
        if (isLeftOver || page == 0 || page > lastPage) return;
        pending.emplace_back((page - 1) * size, Take(log, size));
        const bool endsAWrite = Number(frame.substr(4, 4)) != 0;
        if (!endsAWrite) continue;
        for (const auto& [at, content] : std::exchange(pending, {})) {
            file.resize(std::max(file.size(), at + size));
            file.replace(at, size, content);
        }
    }
}

/// How a column is stored: a number that tells kind and length.
struct Column {
    std::uint64_t type;

    bool IsText() const { return type >= 12; }
    size_t Size() const {
        constexpr size_t sizes[] = {0, 1, 2, 3, 4, 6, 8, 8, 0, 0, 0, 0};
        return IsText() ? (type - 12) / 2 : sizes[type];
    }
    std::optional<PreferenceValue> Read(Bytes bytes) const {
        if (IsText()) return std::string(bytes);
        if (type == 8 || type == 9) return std::int64_t(type - 8);
        if (bytes.empty() || bytes.size() != Size()) return std::nullopt;
        if (type == 7) return std::bit_cast<double>(Number(bytes));
        const size_t spare = 64 - 8 * bytes.size(); // bits; shifting back spreads the sign
        return std::int64_t(Number(bytes) << spare) >> spare;
    }
};

struct Row {
    std::int64_t number = 0;
    std::string key;
    PreferenceValue value; ///< in the index of keys: the number of the row
};

/// The `size` bytes of a row: those in its cell, then those in the chain of pages that the cell names.
std::string Gather(Bytes file, Bytes cell, size_t size) {
    if (size <= mostInCell) return std::string(Take(cell, size));
    const size_t rest = leastInCell + (size - leastInCell) % (pageSize - 4);
    std::string bytes(Take(cell, rest <= mostInCell ? rest : leastInCell));
    std::unordered_set<size_t> visited;
    for (size_t next = Number(Take(cell, 4)); bytes.size() < size;) {
        if (next < 2 || (next - 1) * pageSize >= file.size() || !visited.insert(next).second) break;
        Bytes page = file.substr((next - 1) * pageSize, pageSize);
        next = Number(Take(page, 4));
        bytes += Take(page, size - bytes.size());
    }
    return bytes;
}

/// None unless a key and a value begin here whose lengths add up to that of the cell.
std::optional<Row> RowAt(Bytes file, Bytes cell, char pageKind) {
    const size_t size = TakeVarint(cell);
    const auto number = std::int64_t(pageKind == tableLeaf ? TakeVarint(cell) : 0);
    Bytes header = cell;
    const size_t headerSize = TakeVarint(header);
    const Column key{TakeVarint(header)}, value{TakeVarint(header)};
    if (headerSize != cell.size() - header.size() || !key.IsText() || key.Size() == 0 ||
        size != headerSize + key.Size() + value.Size())
        return std::nullopt;

    const std::string gathered = Gather(file, cell, size);
    Bytes rest = gathered;
    Take(rest, headerSize);
    const Bytes name = Take(rest, key.Size());
    std::optional<PreferenceValue> read = value.Read(rest);
    if (name.size() != key.Size() || !read) return std::nullopt;
    return Row{number, std::string(name), std::move(*read)};
}

/// All but the first, which describes the table.
std::vector<Bytes> Pages(Bytes file) {
    std::vector<Bytes> pages;
    for (size_t at = pageSize; at < file.size(); at += pageSize) pages.push_back(file.substr(at, pageSize));
    return pages;
}

/// The rows that a page of this kind lists at its head.
std::vector<Row> ListedRows(Bytes file, Bytes page, char pageKind) {
    std::vector<Row> rows;
    if (page.size() < leafHeader || page[0] != pageKind) return rows;
    Bytes places = page.substr(leafHeader, 2 * Number(page.substr(3, 2)));
    while (!places.empty()) {
        const size_t at = std::min<size_t>(Number(Take(places, 2)), page.size());
        if (auto row = RowAt(file, page.substr(at), pageKind)) rows.push_back(std::move(*row));
    }
    return rows;
}

/// Whatever looks like a row, for pages whose head is damaged.
std::vector<Row> StrayRows(Bytes file, Bytes page) {
    std::vector<Row> rows;
    for (size_t at = 0; at < page.size(); ++at)
        if (auto row = RowAt(file, page.substr(at), tableLeaf)) rows.push_back(std::move(*row));
    // The index of keys can look like rows of numbers, but never holds a text.
    const auto isText = [](const Row& row) { return std::holds_alternative<std::string>(row.value); };
    if (page[0] != tableLeaf && std::ranges::none_of(rows, isText)) rows.clear();
    return rows;
}

} // namespace

std::optional<PreferenceImage> PreferenceImage::Of(const std::filesystem::path& file) {
    std::optional<std::string> bytes = ReadFile(file);
    if (!bytes) return std::nullopt;
    PreferenceImage image;
    image.bytes = std::move(*bytes);
    PlayLog(ReadFile(file.string() + "-wal").value_or(""), image.bytes);
    return image;
}

PreferenceValues PreferenceImage::Salvage() const {
    const std::vector<Bytes> pages = Pages(bytes);
    // The surest source first: a key keeps the first value that is found for it.
    PreferenceValues values;
    std::unordered_map<std::int64_t, std::string> keyOfRow;
    for (const Bytes page : pages)
        for (Row& row : ListedRows(bytes, page, tableLeaf)) {
            keyOfRow.emplace(row.number, row.key);
            values.emplace(std::move(row.key), std::move(row.value));
        }
    for (const Bytes page : pages)
        for (Row& row : StrayRows(bytes, page)) values.emplace(std::move(row.key), std::move(row.value));
    // The index has a second copy of each key, for rows whose own is misspelt.
    for (const Bytes page : pages)
        for (const Row& entry : ListedRows(bytes, page, indexLeaf)) {
            const auto* number = std::get_if<std::int64_t>(&entry.value);
            const auto row = number ? keyOfRow.find(*number) : keyOfRow.end();
            if (row != keyOfRow.end()) values.try_emplace(entry.key, values.at(row->second));
        }
    return values;
}

bool PreferenceImage::WasAStore() const {
    const Bytes head = Bytes(bytes).substr(0, pageSize);
    const auto says = [&](Bytes words) { return head.find(words) != head.npos; };
    if (head.find('\0') == head.npos) return head.starts_with("SQLite format"); // else a text
    if (says("TABLE preferences(key") || says("autoindex_preferences_1")) return true;
    if (says("CREATE TABLE")) return false;
    const bool isWiped = bytes.find_first_not_of('\0') == bytes.npos; // as a loss of power may leave it
    const auto isSound = [&](Bytes page) { // a single row may be there by chance in any file
        const size_t rows = ListedRows(bytes, page, tableLeaf).size();
        return rows > 0 && rows == Number(page.substr(3, 2));
    };
    return isWiped || head.starts_with("SQLite format") || std::ranges::any_of(Pages(bytes), isSound);
}

} // namespace Engine
