// What is heard, and when.

import assert from 'node:assert/strict';

import { test } from './Game.mjs';

const tone = 441; // Hz

/// A scene with nothing but this sound, so long and with so many samples a second. She comes there by a touch.
async function openSound(open, seconds, rate) {
    const scene = {
        Camera: { Camera: {} },
        Tone: { SoundSource: { clip: 'NonLanguage/xylophone', loop: true, playsWhenShown: true } },
    };
    const texts = { 'content/scenes/ShowroomEffects.json': JSON.stringify(scene) };
    const game = await open({ options: ['--scene', 'ShowroomVideo', '--log'], texts });
    await game.says(/Complete TransitionHandlerMain: ShowroomVideo/);
    const samples = Int16Array.from({ length: seconds * rate }, (_, i) => 12000 * Math.sin((2 * Math.PI * tone * i) / rate));
    const size = samples.byteLength, head = Buffer.alloc(44);
    head.write('RIFF....WAVEfmt ....................data');
    [[4, 36 + size], [16, 16], [20, 0x10001], [24, rate], [28, rate * 2], [32, 0x100002], [40, size]].forEach(([at, value]) =>
        head.writeUInt32LE(value, at));
    await game.give('game/build/content/sounds/NonLanguage/xylophone.ogg', Buffer.concat([head, Buffer.from(samples.buffer)]));
    await game.tap(38, 38); // back
    await game.says(/^sound none xylophone/);
    return game;
}

await test('who has not touched yet is spoken to, and nobody waits for a sound', async open => {
    const game = await open({ options: ['--scene', 'SportClubLocation', '--lessons', '--log'] });
    const first = game.log.indexOf((await game.says(/^sound VOICE .*/))[0]);
    await game.says(/^sound VOICE lesson_dolls/, first + 1); // once the first line has ended
    assert.equal(await game.get('AL.currentCtx.audioCtx.state'), 'suspended');
    assert.equal(await game.get('Object.keys(AL.currentCtx.sources).length'), 0);

    await game.tap(320, 20);
    await game.until('AL.currentCtx.audioCtx.currentTime > 0 && Object.keys(AL.currentCtx.sources).length');
    assert(!game.log.some(line => /not allowed to start/.test(line)));
});

for (const rate of [44100, 24000])
    await test(`a long sound of ${rate} Hz has no seams, and comes ahead of a slow frame`, async open => {
        const game = await openSound(open, 3, rate);
        await game.until(`Object.values(AL.currentCtx.sources).some(source => source.audioQueue.length >= 10)`);
        // Only once: a second one of its name would be an error.
        await game.get(`(() => {
            const ear = \`registerProcessor('ear', class extends AudioWorkletProcessor {
                process([[heard]]) { if (heard) this.port.postMessage(heard); return true; }
            })\`;
            return AL.currentCtx.audioCtx.audioWorklet.addModule(URL.createObjectURL(new Blob([ear], { type: 'text/javascript' })));
        })()`);
        // Of a sine each sample follows from the two before it.
        const oddSamples = `(async () => {
            const { audioCtx, gain } = AL.currentCtx;
            const node = new AudioWorkletNode(audioCtx, 'ear'), heard = [];
            gain.connect(node);
            await new Promise(done => (node.port.onmessage = ({ data }) => heard.push(...data) > 4 * audioCtx.sampleRate && done()));
            gain.disconnect(node);
            const next = 2 * Math.cos((2 * Math.PI * ${tone}) / audioCtx.sampleRate);
            return heard.filter((value, i) => i > 1 && Math.abs(value - next * heard[i - 1] + heard[i - 2]) > 0.01).length;
        })()`;
        let least = Infinity; // a machine that stands still for more than a second tears it all the same
        for (let i = 0; i < 5 && least > 0; ++i) least = Math.min(least, await game.get(oddSamples));
        assert.equal(least, 0);
    });

await test('a short sound goes on from its place', async open => {
    const game = await openSound(open, 1, 44100);
    const after = change => game.get(`(() => {
        const [source] = Object.values(AL.currentCtx.sources), before = AL.sourceTell(source);
        ${change};
        return AL.sourceTell(source) - before;
    })()`);
    for (const change of [
        'AL.setSourceState(source, paused), Speakers.start([source.id])',
        'AL.setSourceParam("", source.id, 0x1003, 2)', // its pitch
        'AL.setSourceParam("", source.id, 0x1007, 0)', // no longer a loop
    ]) {
        await game.until('Object.values(AL.currentCtx.sources).some(source => AL.sourceTell(source) > 0.4)');
        const moved = await after(change);
        assert(Math.abs(moved) < 0.1, `${change}: ${moved} s`);
    }
});
