#pragma once

#include "framework/utility/ChanceUtils.h"
#include "framework/utility/DeviceUtils.h"
#include "framework/utility/ListUtils.h"
#include "framework/utility/TextUtils.h"
#include "framework/utility/ViewUtils.h"

namespace KOZ {

/// Small things that everybody needs, under one name; each base holds one subject.
class Utils : public ChanceUtils, public ListUtils, public TextUtils, public DeviceUtils, public ViewUtils {
public:
    /// Logs "prefix TypeName - what".
    static void LogException(std::exception_ptr caught, std::string_view prefix = "") {
        Log::Exception(std::move(caught), prefix);
    }

    /// Settings of that class with their defaults, in place of a file that is not there.
    template <std::derived_from<SettingsAsset> T> static Ref<T> CreateScriptableAsset() {
        Ref<T> made = new T;
        Resources::Adopt(*made);
        return made;
    }
};

} // namespace KOZ
