// Pictures and sounds that are still on their way.

import assert from 'node:assert/strict';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';

const screen = { width: 320, height: 180, scale: 1 };
const club = { options: ['--scene', 'SportClubLocation', '--seed', '1', '--log'], screen };
const lesson = { ...club, options: [...club.options, '--lessons'], driven: true };

async function planOf(site) {
    const page = await (await fetch(site.address)).text(), [name] = page.match(/parcels\.\w+\.json/);
    return { name, plan: await (await fetch(site.address + name)).json() };
}

/// No sound comes until the function that this gives is called.
async function holdSounds(site) {
    const { plan } = await planOf(site);
    let letGo;
    const free = new Promise(done => (letGo = done));
    for (const { file, files } of plan.parcels)
        if (files?.some(([, , , seconds]) => seconds))
            site.answers.set(`/${file}`, async (request, response) => {
                await free;
                site.answers.delete(`/${file}`);
                response.end(Buffer.from(await (await fetch(site.address + file)).arrayBuffer()));
            });
    return letGo;
}

/// What is said, each with the half second in which it begins.
async function listen(game) {
    const said = [];
    for (let time = 0, seen = 0; time < 40; ++time, seen = game.log.length) {
        await game.run(0.5);
        for (const line of game.log.slice(seen)) if (/^sound VOICE/.test(line)) said.push([time, line]);
    }
    return said;
}

await test('a late sound has its right length, and is heard once it comes', async open => {
    const first = await open(lesson), said = await listen(first), letGo = await holdSounds(first.site);
    assert(said.length > 2);
    const silent = await open(lesson);
    await silent.get('Parcels.miss = () => {}'); // time would wait for what she misses
    assert.deepEqual(await listen(silent), said);

    const game = await open(club), sources = 'Object.keys(AL.currentCtx.sources).length';
    await game.says(/^sound MUSIC/);
    await game.tap(160, 10);
    await game.until('AL.currentCtx.audioCtx.currentTime > 0.5');
    assert.equal(await game.get(sources), 0);
    letGo();
    await game.until(sources);
});

await test('a late picture appears', async open => {
    const see = async () => {
        const game = await open({ ...club, driven: true });
        await game.run(5);
        return { game, picture: new Picture(await game.picture()) };
    };
    const { game, picture } = await see(), { name, plan } = await planOf(game.site);
    for (const scene of Object.values(plan.scenes)) scene.first = [];
    game.site.answers.set(`/${name}`, (request, response) => response.end(JSON.stringify(plan)));
    assert.equal((await see()).picture.strangeIn(picture), 0);
});
