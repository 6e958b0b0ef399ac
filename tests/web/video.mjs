// Videos: decoded by the browser, shown by the game.

import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';

/// A second of red, then one of blue, with a tone.
const film = execFileSync('ffmpeg', [
    ...'-nostdin -v error -f lavfi -i color=red:480x270:r=20:d=1[a];color=blue:480x270:r=20:d=1[b];[a][b]concat'.split(' '),
    ...'-f lavfi -i sine=d=2 -c:v libvpx -threads 1 -c:a libvorbis -f webm -'.split(' '),
]);

/// The showroom's television, with this film in place of its own.
async function openShowroom(open, bytes) {
    const game = await open({ options: ['--scene', 'ShowroomVideo', '--log'] });
    await game.says(/Complete TransitionHandlerMain: ShowroomVideo/);
    await give(game, bytes);
    return game;
}
const give = (game, bytes) => game.give('/game/build/content/videos/bunny.webm', bytes);

/// Until the middle of the screen has that colour.
async function sees(game, wanted) {
    for (let colour; colour !== wanted; ) {
        const { bytes, width, height, depth } = new Picture(await game.picture());
        const [red, , blue] = bytes.subarray((height * 0.4 * width + width / 2) * depth);
        colour = red > 200 && blue < 60 ? 'red' : blue > 200 && red < 60 ? 'blue' : '';
    }
}

await test('a film runs, starts over, and rests while the page is hidden', async open => {
    const game = await openShowroom(open, film);
    await game.tap(320, 170);
    for (const colour of ['red', 'blue', 'red']) await sees(game, colour);

    const { targetId } = await game.browser.send('Target.createTarget', { url: 'about:blank' });
    await game.browser.send('Target.activateTarget', { targetId });
    await game.until('document.hidden && [...Videos.all.values()][0].screen.paused');
    await game.browser.send('Target.activateTarget', { targetId: game.target });
    for (const colour of ['blue', 'red']) await sees(game, colour);
});

await test('a film on the whole screen is heard, and a broken one leads on', async open => {
    const game = await openShowroom(open, film);
    const watch = () => game.tap(270, 296);
    await watch();
    await game.says(/^sound VOICE bunny/);
    const loudness = `(() => {
        const { audioCtx, gain } = AL.currentCtx, ear = audioCtx.createAnalyser(), heard = new Float32Array(ear.fftSize);
        gain.connect(ear);
        return new Promise(done => setInterval(() => {
            ear.getFloatTimeDomainData(heard);
            if (heard.some(value => Math.abs(value) > 0.05)) done(true);
        }, 20));
    })()`;
    assert(await game.get(loudness));
    await game.until('[...Videos.all.values()].some(video => video.due === video.screen.duration)');
    await game.run(1.5);
    await game.tap(370, 180); // goes on
    await game.says(/Complete TransitionHandlerMain: ShowroomVideo/, game.log.findLastIndex(line => /VideoPlayer/.test(line)));

    await give(game, Buffer.from('no film'));
    const before = game.log.length;
    await watch();
    await game.says(/Video playback skipped with error/, before);
    await game.says(/Complete TransitionHandlerMain: ShowroomVideo/, before);
    game.errors = game.errors.filter(error => !/skipped with error/.test(error));
});
