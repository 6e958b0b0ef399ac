#pragma once

#include "engine/draw/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "minigames/sport/bowling/score/Bowler.h"
#include "minigames/sport/bowling/show/BowlingAudioController.h"

namespace Game::Bowling {

/// The column of one frame on a sheet.
struct SetSettings {
    Ref<Engine::Image> Colum;
    Ref<Engine::Label> Total, FirstThrowText, SecondThrowText;

    /// Marks it as the one that is played: the total turns green too.
    void SetCoulumSprite(Ref<Engine::Sprite> sprite) const;
    void ApplySetColor(Color color) const { Total->color = color; }
    void SetFirstThrow(const std::string& mark) const { FirstThrowText->text = mark; }
    void SetFirstThrow(int pins) const { SetFirstThrow(std::to_string(pins)); }
    void SetSecondThrow(const std::string& mark) const { SecondThrowText->text = mark; }
    void SetSecondThrow(int pins) const { SetSecondThrow(std::to_string(pins)); }

    FIELDS(Colum, Total, FirstThrowText, SecondThrowText)
};

/// The sheet of one bowler. It unfolds for her turn, and by a tap.
class UIClickTable : public Component {
public:
    Event<bool> InShow;

    BowlerType GetBowler() const { return bowler; }
    void Click();
    void ShowScore(bool unfolded);
    /// Whose turn it is, and in which frame, counted from 1.
    void ActiveSet(BowlerType turnOf, int set);
    void WriteToTable(int set, bool firstThrow, const std::string& mark, int totalInSet, int total);
    /// Writes the running totals anew, since bonuses come later.
    void ResetTable(const Bowler& of);

protected:
    void OnCreated() override { ShowScore(false); }

private:
    BowlerType bowler = BowlerType::Player;
    Ref<Engine::Animator> animator; ///< with the switch "Show"
    Ref<Object> score;              ///< seen while it is folded
    Ref<Engine::Label> allScore;
    Ref<Engine::Sprite> activeSetSprite, inactiveSetSprite;
    Ref<BowlingAudioController> audioController;
    std::vector<SetSettings> setsText; ///< one for each frame
    bool isTappedOpen = false;
    FIELDS(bowler, animator, score, allScore, activeSetSprite, inactiveSetSprite, audioController, setsText)
};

} // namespace Game::Bowling
