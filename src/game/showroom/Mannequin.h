#pragma once

#include "engine/skeleton/WorldSkeleton.h"

#include <map>

namespace Showroom {

using namespace Engine;

/// One of the dolls to start with, out of content/dolls/masters.json.
struct Master {
    std::string name;
    std::map<std::string, std::string> wears; ///< skins by slot, in the front view

    static const std::vector<Master>& All();
    /// All that she wears in one, seen from the front or from the side that she walks to.
    std::shared_ptr<Skin> Dress(const Rig& rig, bool front = true) const;
    FIELDS(name, wears)
};

/// The doll on the showroom's stage. Left alone she does one thing after the other; buttons dress her and
/// choose what she does next.
class Mannequin : public Component {
public:
    std::vector<std::string> moves{"idle_1"}; ///< "walk" takes her over to the other side
    float stay = 4;                           ///< s with each of the others
    float walkWidth = 1;                      ///< how far from the middle she stops
    float walkTime = 2.4f;                    ///< s, from one side to the other

    void Wear(int master);
    void NextHair();
    void NextOutfit();
    void NextMove();

    FIELDS(moves, stay, walkWidth, walkTime)

protected:
    void OnStarted() override;

private:
    Steps Live();
    void Dress();
    void Next(const std::string& slot, std::string_view folder);

    Ref<WorldSkeleton> doll;
    Master look;
    int move = 0;
    bool front = true;
    Running living;
};

} // namespace Showroom
