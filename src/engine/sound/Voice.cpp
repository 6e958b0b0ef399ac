#include "engine/sound/Voice.h"

#include "engine/home/Speakers.h"
#include "engine/sound/SoundFile.h"
#include "engine/sound/SoundOutput.h"

#include <AL/al.h>
#include <AL/alext.h>

namespace Engine {

namespace {

constexpr double longestWhole = 1.5; // s; longer sounds are read bit by bit while they play
constexpr double pieceLength = 0.1;  // s of such a bit
constexpr int pieceCount = 12;       // ahead of what is heard, to outlast a slow frame
constexpr int piecesAtOnce = 3;      // beyond those heard since the last frame, or this one would get slow
constexpr float loudest = 16;        // times as loud as recorded
constexpr float slowest = 0.01f;     // OpenAL refuses a pitch of 0

struct All {
    std::vector<Voice*> voices;
    std::unordered_map<const SoundClip*, ALuint> buffers; // of whole sounds
};
All& TheAll() {
    static All* all = new All; // clips look here when they go, which may be after everything else
    return *all;
}

constexpr ALsizei pairSize = 2 * sizeof(std::int16_t);

/// The clip's whole sound, read at first use.
ALuint BufferOf(const SoundClip& clip) {
    ALuint& buffer = TheAll().buffers[&clip];
    if (buffer) return buffer;
    std::optional<SoundFile> file = clip.Open();
    if (!file) return 0;
    std::vector<std::int16_t> pairs(2 * size_t(file->Frames()));
    std::int64_t count = file->Read(pairs.data(), file->Frames());
    alGenBuffers(1, &buffer);
    alBufferData(buffer, AL_FORMAT_STEREO16, pairs.data(), ALsizei(count) * pairSize, file->Rate());
    return buffer;
}

class WholeVoice final : public Voice {
public:
    WholeVoice(ALuint source, ALuint buffer, double position) : Voice(source) {
        alSourcei(source, AL_BUFFER, ALint(buffer));
        if (position > 0) alSourcef(source, AL_SEC_OFFSET, float(position));
    }
    bool SetLoop(bool loop) override {
        alSourcei(source, AL_LOOPING, loop);
        return true;
    }
    double Position() const override {
        float seconds = 0;
        alGetSourcef(source, AL_SEC_OFFSET, &seconds);
        return seconds;
    }
    bool HasEnded() const override { return HasStopped(); }
};

class LongVoice final : public Voice {
public:
    LongVoice(ALuint source, SoundFile file, double position, bool loop)
        : Voice(source), file(std::move(file)), next(std::int64_t(position * this->file.Rate())), loop(loop) {
        this->file.Seek(next);
        ALuint names[pieceCount];
        alGenBuffers(pieceCount, names);
        for (ALuint name : names) free.push_back(name);
        Fill();
    }
    ~LongVoice() override {
        if (IsLost()) return;
        alSourceStop(source);
        alSourcei(source, AL_BUFFER, 0);
        for (const Piece& piece : queued) free.push_back(piece.buffer);
        alDeleteBuffers(ALsizei(free.size()), free.data());
    }

    bool SetLoop(bool on) override {
        if (on == loop) return true;
        // Once the file has been read to its end, what follows is decided already.
        if (atEnd || (!queued.empty() && queued.back().start < queued.front().start)) return false;
        loop = on;
        return true;
    }
    double Position() const override {
        ALint offset = 0; // from the first piece that is still in the queue
        alGetSourcei(source, AL_SAMPLE_OFFSET, &offset);
        for (const Piece& piece : queued) {
            if (offset < piece.length) return double(piece.start + offset) / file.Rate();
            offset -= ALint(piece.length);
        }
        return double(next) / file.Rate();
    }
    bool HasEnded() const override { return atEnd && HasStopped(); }
    void Refill() override {
        if (HasEnded()) return;
        bool ranDry = HasStopped();
        ALint done = 0;
        alGetSourcei(source, AL_BUFFERS_PROCESSED, &done);
        for (; done > 0; --done) {
            ALuint name = 0;
            alSourceUnqueueBuffers(source, 1, &name);
            free.push_back(name);
            queued.erase(queued.begin());
        }
        Fill();
        if (ranDry) Speakers::Start({&source, 1});
    }

private:
    struct Piece {
        ALuint buffer;
        std::int64_t start, length;
    };

    void Fill() {
        const int heard = int(Time::RealDelta() / pieceLength); // 10 while the window is covered
        for (int left = heard + piecesAtOnce; left > 0 && !free.empty() && !atEnd;) {
            pairs.resize(2 * size_t(pieceLength * file.Rate()));
            std::int64_t length = file.Read(pairs.data(), std::int64_t(pairs.size() / 2));
            if (length > 0) {
                ALuint name = free.back();
                free.pop_back();
                alBufferData(name, AL_FORMAT_STEREO16, pairs.data(), ALsizei(length) * pairSize, file.Rate());
                alSourceQueueBuffers(source, 1, &name);
                queued.push_back({name, next, length});
                next += length;
                --left;
                continue;
            }
            if (!loop || next == 0)
                atEnd = true;
            else
                file.Seek(next = 0);
        }
    }

    SoundFile file;
    std::int64_t next; ///< frame to be read
    bool loop;
    bool atEnd = false;
    std::vector<Piece> queued;
    std::vector<ALuint> free;
    std::vector<std::int16_t> pairs;
};

} // namespace

Voice::Voice(unsigned source) : source(source) { TheAll().voices.push_back(this); }

Voice::~Voice() {
    std::erase(TheAll().voices, this);
    if (!IsLost()) alDeleteSources(1, &source);
}

std::unique_ptr<Voice> Voice::Make(const SoundClip& clip, double position, bool loop) {
    if (!SoundOutput::IsOpen()) return nullptr;
    ALuint buffer = 0;
    std::optional<SoundFile> file;
    if (clip.Length() <= longestWhole)
        buffer = BufferOf(clip);
    else
        file = clip.Open();
    if (!buffer && !file) return nullptr;
    ALuint source = 0;
    alGetError();
    alGenSources(1, &source);
    if (alGetError() != AL_NO_ERROR) return nullptr;
    alSourcei(source, AL_DIRECT_CHANNELS_SOFT, AL_TRUE); // as recorded: nothing has a place in space
    alSourcef(source, AL_MAX_GAIN, loudest);
    std::unique_ptr<Voice> voice;
    if (file)
        voice = std::make_unique<LongVoice>(source, std::move(*file), position, loop);
    else
        voice = std::make_unique<WholeVoice>(source, buffer, position);
    voice->SetLoop(loop);
    return voice;
}

namespace {

std::vector<ALuint> Names(const std::vector<Voice*>& voices, unsigned Voice::* source) {
    std::vector<ALuint> names;
    for (Voice* voice : voices) names.push_back(voice->*source);
    return names;
}

} // namespace

void Voice::StartAll(const std::vector<Voice*>& voices) {
    if (voices.empty()) return;
    Speakers::Start(Names(voices, &Voice::source));
    for (Voice* voice : voices) voice->running = true;
}

void Voice::PauseAll(const std::vector<Voice*>& voices) {
    if (voices.empty()) return;
    Speakers::Pause(Names(voices, &Voice::source));
    for (Voice* voice : voices) voice->running = false;
}

void Voice::SetGain(float to) {
    if (to != gain) alSourcef(source, AL_GAIN, gain = to);
}
void Voice::SetPitch(float to) {
    if (to != pitch) alSourcef(source, AL_PITCH, std::max(pitch = to, slowest));
}

bool Voice::HasStopped() const {
    ALint state = 0;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    return running && state == AL_STOPPED;
}

void Voice::Forget(const SoundClip& clip) {
    auto& buffers = TheAll().buffers;
    auto found = buffers.find(&clip);
    if (found == buffers.end()) return;
    if (found->second && SoundOutput::IsOpen()) alDeleteBuffers(1, &found->second);
    buffers.erase(found);
}

void Voice::LoseAll() {
    for (Voice* voice : TheAll().voices) voice->source = 0;
    TheAll().buffers.clear();
}

} // namespace Engine
