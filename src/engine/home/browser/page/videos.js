'use strict';
// For VideoFile.cpp. The browser decodes a film for an element that nobody sees.

const Videos = {
    farOff: 0.3, // s from the due picture; what is nearer gets there by playing faster or slower
    soundRate: 44100,
    all: new Map(),

    /// The game knows the video by `parts`, and hears when it is open or broken.
    async open(parts, bytes) {
        const screen = document.createElement('video');
        const video = { screen, due: 0, isNew: false, hasPicture: false };
        this.all.set(parts, video);
        screen.muted = screen.playsInline = true;
        screen.src = URL.createObjectURL(new Blob([bytes], { type: this.kindOf(bytes) }));
        const look = () =>
            screen.requestVideoFrameCallback(() => {
                video.isNew = video.hasPicture = true;
                look();
            });
        look();
        const told = event => new Promise(done => screen.addEventListener(event, done, { once: true }));
        const opened = told('loadeddata');
        const sounds = new OfflineAudioContext(2, 1, this.soundRate).decodeAudioData(bytes.buffer).catch(() => null);
        const isWanted = () => this.all.get(parts) === video;
        const fail = reason => isWanted() && _OnVideoFault(parts, allocateUTF8(reason));
        screen.onerror = () => fail(screen.error.message);
        screen.play().catch(() => {}); // else iPads load no picture
        await opened;
        screen.pause();
        if (!screen.videoWidth) return fail('it has no picture');
        if (screen.duration === Infinity) {
            screen.currentTime = Number.MAX_SAFE_INTEGER; // finds the end of a film that doesn't tell its length
            await told('durationchange');
        }
        const sound = await sounds;
        if (!isWanted()) return;
        const wav = sound ? this.wavOf(sound) : new Uint8Array(), place = _malloc(wav.length);
        HEAPU8.set(wav, place);
        _OnVideoOpen(parts, screen.videoWidth, screen.videoHeight, screen.duration, place, wav.length);
    },
    close(parts) {
        const screen = this.all.get(parts)?.screen;
        this.all.delete(parts);
        if (!screen) return;
        URL.revokeObjectURL(screen.src);
        screen.removeAttribute('src');
        screen.load(); // lets go of the film
    },

    /// Called in each frame. A video whose time stands still rests.
    moveTo(parts, seconds) {
        const video = this.all.get(parts), { screen } = video, late = seconds - screen.currentTime;
        const rests = seconds === video.due;
        video.due = seconds;
        if (Math.abs(late) > (rests ? 0.01 : this.farOff) && !screen.seeking) screen.currentTime = seconds;
        clearTimeout(video.pause);
        if (rests) {
            screen.pause();
        } else {
            screen.playbackRate = 1 + Math.round(Math.max(-this.farOff, Math.min(late, this.farOff)) * 10) / 10;
            if (screen.paused && !screen.ended) screen.play().catch(() => {}); // else it comes there by leaps
            video.pause = setTimeout(() => screen.pause(), 250); // a hidden page has no frames
        }
        const { isNew } = video;
        video.isNew = false;
        return isNew;
    },
    /// Into the one that is bound. False while the video looks for its next picture.
    fillTexture(parts) {
        const { screen, hasPicture } = this.all.get(parts), { TEXTURE_2D, RGBA, UNSIGNED_BYTE } = GLctx;
        const isThere = hasPicture && !screen.seeking && screen.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA;
        if (isThere) GLctx.texImage2D(TEXTURE_2D, 0, RGBA, RGBA, UNSIGNED_BYTE, screen);
        return isThere;
    },

    kindOf(bytes) {
        return `video/${{ 0x1a: 'webm', 0x4f: 'ogg' }[bytes[0]] ?? 'mp4'}`;
    },
    /// Stereo samples of 16 bits.
    wavOf(sound) {
        const { length, sampleRate, numberOfChannels } = sound, headSize = 44, size = length * 4;
        const left = sound.getChannelData(0), right = sound.getChannelData(numberOfChannels > 1 ? 1 : 0);
        const wav = new ArrayBuffer(headSize + size), samples = new Int16Array(wav, headSize);
        const text = letters => letters.split('').reduceRight((number, letter) => number * 256 + letter.charCodeAt(0), 0);
        new Uint32Array(wav, 0, headSize / 4).set([
            text('RIFF'), headSize - 8 + size, text('WAVE'), text('fmt '), 16, 0x20001, sampleRate, sampleRate * 4, 0x100004,
            text('data'), size,
        ]);
        const sample = value => Math.max(-1, Math.min(value, 1)) * 32767;
        for (let i = 0; i < length; ++i) {
            samples[2 * i] = sample(left[i]);
            samples[2 * i + 1] = sample(right[i]);
        }
        return new Uint8Array(wav);
    },
};
