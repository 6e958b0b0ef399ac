// What stands on the graphics chip, and what happens without one.

import assert from 'node:assert/strict';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';

// A phone takes it from a page that isn't seen, or when something else needs its memory.
const takeChip = game => game.get(`new Promise(done => {
    Module.canvas.addEventListener('webglcontextlost', () => setTimeout(done), { once: true });
    (window.chip ??= GLctx.getExtension('WEBGL_lose_context')).loseContext();
})`);

async function giveChip(game) {
    await game.get('chip.restoreContext()');
    await game.until('!GLctx.isContextLost()');
}

await test('who paints while the graphics chip comes and goes paints on', async open => {
    const screen = { width: 640, height: 360, scale: 1 }, rows = [120, 160, 200];
    const game = await open({ options: ['--scene', 'FreePainting', '--seed', '1'], driven: true, screen });
    await game.run(3);
    for (const [losses, y] of rows.entries()) {
        if (losses) {
            await takeChip(game);
            await giveChip(game);
            await takeChip(game); // before the game has drawn again
            await game.run(0.5);
            await giveChip(game);
        }
        await game.run(1);
        await game.drag([220, y], [420, y]);
    }
    await game.run(0.5);
    const { bytes, width, depth } = new Picture(await game.picture());
    const greenAt = y => bytes[(y * width + 320) * depth + 1]; // the paper is white, the paint pink
    assert.deepEqual(rows.map(y => [greenAt(y) < 150, greenAt(y + 20) > 250]), rows.map(() => [true, true]));
    game.errors = game.errors.filter(error => !/^WebGL: INVALID_OPERATION/.test(error)); // of the frame that notices it
});

await test('what comes into view only in a game finds its programs on the graphics chip', async open => {
    const script = `
        const chip = WebGL2RenderingContext.prototype, link = chip.linkProgram;
        window.programs = 0;
        chip.linkProgram = function (program) {
            ++programs;
            link.call(this, program);
        };`;
    const game = await open({ options: ['--scene', 'Bowling', '--log'], script });
    await game.says(/Complete TransitionHandlerMain/);
    const atFirst = await game.get('programs');
    await game.says(/SFX_bowling_aim_loop/);
    await game.run(0.5);
    assert.equal(await game.get('programs'), atFirst);
});
