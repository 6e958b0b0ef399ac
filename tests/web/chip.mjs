// A phone takes the graphics chip from a page that isn't seen, or when something else needs its memory.

import assert from 'node:assert/strict';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';

async function loseChip(game) {
    await game.get(`new Promise(done => {
        const chip = GLctx.getExtension('WEBGL_lose_context');
        const giveBack = () => done(chip.restoreContext());
        Module.canvas.addEventListener('webglcontextlost', () => setTimeout(giveBack), { once: true });
        chip.loseContext();
    })`);
    await game.until('!GLctx.isContextLost()');
}

await test('who paints while the graphics chip goes, and goes again, paints on', async open => {
    const screen = { width: 640, height: 360, scale: 1 }, rows = [120, 160, 200];
    const game = await open({ options: ['--scene', 'FreePainting', '--seed', '1'], driven: true, screen });
    await game.run(3);
    for (const [losses, y] of rows.entries()) {
        if (losses) await loseChip(game);
        await game.run(1);
        await game.drag([220, y], [420, y]);
    }
    await game.run(0.5);
    const { bytes, width, depth } = new Picture(await game.picture());
    const greenAt = y => bytes[(y * width + 320) * depth + 1]; // the paper is white, the paint pink
    assert.deepEqual(rows.map(y => [greenAt(y) < 150, greenAt(y + 20) > 250]), rows.map(() => [true, true]));
    game.errors = game.errors.filter(error => !/^WebGL: INVALID_OPERATION/.test(error)); // of the frame that notices it
});
