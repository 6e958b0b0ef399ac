#pragma once

#include <vector>

namespace KOZ {

/// The part of `Utils` that copies lists.
class ListUtils {
public:
    template <class T>
    static std::vector<T> CopyAndAddToEnd(std::vector<T> list, std::type_identity_t<T> element) {
        list.push_back(std::move(element));
        return list;
    }
    /// An index outside the list takes nothing away.
    template <class T> static std::vector<T> CopyAndRemoveAt(std::vector<T> list, int index) {
        if (index >= 0 && index < int(list.size())) list.erase(list.begin() + index);
        return list;
    }
    /// What any collection holds, as a list.
    template <class Collection> static auto CopyList(const Collection& all) {
        return std::vector(std::begin(all), std::end(all));
    }
};

} // namespace KOZ
