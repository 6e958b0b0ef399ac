#pragma once

#include "engine/sound/SoundClip.h"
#include "physics3d/Collider3D.h"

namespace Game::Tennis {

/// Watches what the ball touches, and says when a point is over. Things are known by their tags.
///
/// Rules are settings: what they have counted outlives the scene.
class RuleBase : public SettingsAsset {
public:
    /// Counts the contact if it concerns this rule. True: the point is over.
    virtual bool Execute(const Engine::Collider3D& touched) = 0;
    virtual void ResetState() = 0;

    int Score() const { return score; }
    /// False: the score goes to the side that hit last.
    bool AddScoreToOpponent() const { return addScoreToOpponent; }
    void SetScoreToOpponent(bool to) { addScoreToOpponent = to; }

    std::string Name;
    FIELDS(Name, score, addScoreToOpponent, audioClip)

protected:
    /// Plays the rule's sound when it is so.
    bool Hears(const Engine::Collider3D& touched, const std::string& tag) const;

private:
    int score = 1;
    bool addScoreToOpponent = false;
    Ref<Engine::SoundClip> audioClip;
};

/// Two bounces in a row on one half of the table.
class TableRule : public RuleBase {
public:
    bool Execute(const Engine::Collider3D& touched) override;
    void ResetState() override { hitCount = 0; }
    int HitCount() const { return hitCount; }

private:
    std::string tableTag;
    Ref<TableRule> other;
    int hitCount = 0;
    FIELDS(tableTag, other)
};

/// Two touches in a row by one racket.
class RacketRule : public RuleBase {
public:
    bool Execute(const Engine::Collider3D& touched) override;
    void ResetState() override { hitCount = 0; }
    int HitCount() const { return hitCount; }

private:
    std::string racketTag;
    Ref<RacketRule> opponentRacket;
    Ref<TableRule> opponentTable; ///< beyond the net
    int hitCount = 0;
    FIELDS(racketTag, opponentRacket, opponentTable)
};

/// The ball has left the court. The point is the hitter's if it bounced on the other half first.
class OutOfBoundsRule : public RuleBase {
public:
    bool Execute(const Engine::Collider3D& touched) override;
    void ResetState() override { SetScoreToOpponent(false); }

private:
    bool HasHitterMissed() const;

    std::string border; ///< a tag
    Ref<TableRule> botTableRule, playerTableRule;
    Ref<RacketRule> playerRacket, botRacket;
    FIELDS(border, botTableRule, playerTableRule, playerRacket, botRacket)
};

} // namespace Game::Tennis
