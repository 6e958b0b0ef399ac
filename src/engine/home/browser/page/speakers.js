'use strict';
// For Speakers.cpp. `AL` is emscripten's OpenAL, which plays through the browser's audio context.

const playing = 0x1012, paused = 0x1013, whole = 0x1028; // OpenAL's

/// A browser lets no sound out before the player has touched the page, and may take it away again, as for a phone call.
/// The clock of its sounds stands still then.
const Speakers = {
    lookAhead: 1.2, // s that are handed over in advance: a slow frame tears no music
    patience: 500, // ms that the clock may stand still when it should run
    lead: 1024, // samples; a browser makes sound in bits
    movedAt: -Infinity, // ms
    time: 0, // s, of that clock

    prepare() {
        AL.QUEUE_LOOKAHEAD = this.lookAhead;
        autoResumeAudioContext = () => {}; // its own way comes too early
        mendOpenAl();
        // Chromium takes no touch for one before the finger leaves.
        for (const kind of ['touchend', 'mousedown', 'keydown']) addEventListener(kind, () => this.wake(), true);
    },

    /// Whether what plays now is heard, or will be in a moment.
    areOn() {
        const now = performance.now(), time = AL.currentCtx.audioCtx.currentTime;
        if (time !== this.time) this.movedAt = now;
        this.time = time;
        return now - this.movedAt < this.patience;
    },
    /// The clock is about to run: what begins now waits for it.
    expect() {
        this.movedAt = performance.now();
    },
    wake() {
        const context = AL.currentCtx?.audioCtx;
        if (!context || context.state === 'running' || AL.paused) return;
        context.resume();
        this.expect();
    },

    /// Exactly together.
    start(names) {
        const context = AL.currentCtx.audioCtx, now = context.currentTime;
        const sources = Array.from(names, name => AL.currentCtx.sources[name]);
        // What is due at once begins whenever the browser gets to it: too late for the others, and for what follows it.
        const isAlone = sources.length === 1 && sources[0].type === whole;
        Object.defineProperty(context, 'currentTime', { value: isAlone ? now : now + this.lead / context.sampleRate, configurable: true });
        for (const source of sources) AL.setSourceState(source, playing);
        delete context.currentTime;
    },
    close(context) {
        AL.contexts[context].audioCtx.close();
    },
};

/// What comes bit by bit crackles at each seam unless it has the context's own rate.
function inRateOf(context, sound) {
    if (!sound || sound.sampleRate === context.sampleRate) return sound;
    const length = Math.max(Math.round(sound.duration * context.sampleRate), 1);
    const made = context.createBuffer(sound.numberOfChannels, length, context.sampleRate);
    for (let channel = 0; channel < sound.numberOfChannels; ++channel) {
        const from = sound.getChannelData(channel), to = made.getChannelData(channel), last = from.length - 1;
        const before = 2 * from[0] - (from[1] ?? from[0]), after = 2 * from[last] - (from[last - 1] ?? from[last]);
        for (let i = 0; i < length; ++i) {
            const place = (i * from.length) / length, k = Math.floor(place), t = place - k;
            const a = k > 0 ? from[k - 1] : before, b = from[k], c = k < last ? from[k + 1] : after;
            const d = k < last - 1 ? from[k + 2] : 2 * c - b;
            to[i] = b + (t / 2) * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))); // a smooth curve
        }
    }
    return made;
}

function mendOpenAl() {
    const { resume } = AudioContext.prototype;
    AudioContext.prototype.resume = function () {
        return resume.call(this).catch(() => {}); // the game has ended before the sound began
    };
    const schedule = AL.scheduleSourceAudio;
    AL.scheduleSourceAudio = (source, ahead) => {
        for (const part of source.bufQueue) part.audioBuf = inRateOf(source.context.audioCtx, part.audioBuf);
        schedule(source, ahead);
        // What starts in its middle would be taken for having begun just now.
        for (const part of source.audioQueue) {
            const before = part._startOffset / source.playbackRate;
            part._startTime -= before;
            part._duration += before;
            part._startOffset = 0;
        }
    };

    // A loop that shall end has gone round some times, and others have not begun yet.
    const update = AL.updateSourceTime;
    AL.updateSourceTime = source => {
        const now = update(source);
        if (source.type === whole && source.bufQueue[0].length) source.bufOffset %= source.bufQueue[0].audioBuf.duration;
        source.bufOffset = Math.max(source.bufOffset, 0);
        return now;
    };

    // With another pitch it goes on from where it is.
    AL.updateSourceRate = source => {
        if (source.state !== playing || !source.audioQueue.length) return;
        const pitch = source.pitch;
        source.pitch = source.audioQueue[0].playbackRate.value; // up to now
        AL.setSourceState(source, paused);
        source.pitch = pitch;
        if (source.state === paused) Speakers.start([source.id]);
    };

    // A place beyond the end would be an error.
    const seek = AL.sourceSeek;
    AL.sourceSeek = (source, offset) => seek(source, Math.min(offset, AL.sourceDuration(source)));
}
