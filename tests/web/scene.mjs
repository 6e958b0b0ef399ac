// node tests/web/scene.mjs SCENE: it opens in a browser without an error, and after some seconds looks as on a desktop. Both
// pictures are kept in build/web/scenes.

import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';

const seconds = 5;
const mostStrange = 60; // pixels: a small button has 3,000
const looksOtherwise = [
    'ShowroomDoor', // the sequins of its doll twinkle on each graphics chip in another order
    'ShowroomLists', // takes a photo at once, when a page has not all of its pictures yet
    'ShowroomVideo', // tells how much memory is in use
];

const build = fileURLToPath(new URL('../../build/', import.meta.url)), folder = `${build}web/scenes`;
const scene = process.argv[2], options = ['--scene', scene, '--seed', '1', '--lessons'];

await test(scene, async open => {
    const game = await open({ options, driven: true });
    await game.run(seconds);
    const here = await game.picture();
    mkdirSync(folder, { recursive: true });
    writeFileSync(`${folder}/${scene}.png`, here);

    if (looksOtherwise.includes(scene)) return;
    const file = `${folder}/${scene} on a desktop.png`;
    execFileSync(`${build}fast/fourclubs`, [...options, '--offscreen', '--picture', `${seconds}=${file}`], {
        env: { ...process.env, LP_NUM_THREADS: 0 }, // other tests run beside this one
    });
    const [shown, wanted] = [here, readFileSync(file)].map(png => new Picture(png));
    const strange = shown.strangeIn(wanted) + wanted.strangeIn(shown);
    assert(strange <= mostStrange, `${strange} pixels differ: compare the pictures in ${folder}`);
});
