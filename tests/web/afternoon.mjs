// A new player's first afternoon on a phone, by touches alone: she makes a doll, bowls with it and films a music video.

import assert from 'node:assert/strict';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';

const middle = [320, 180];

const distance = ([x, y], [left, top]) => Math.hypot(x - left, y - top);

/// From where to where the hand on the screen shows the way. It glides there, and then is back at once.
async function watchHand(game) {
    const seen = [];
    for (let looks = 0; looks < 60; ++looks) {
        const place = await game.placeOf('Finger');
        if (place) seen.push([place.x, place.y]);
        await game.run(0.05);
    }
    const leaps = seen.slice(1).map((place, i) => distance(place, seen[i])), back = leaps.indexOf(Math.max(...leaps));
    return [seen[back + 1], seen[back]];
}

/// She does what it shows her, until `isDone`.
async function followHand(game, isDone) {
    for (let tries = 0; !(await isDone()); ++tries) {
        assert(tries < 60, 'the hand leads nowhere');
        const [from, to] = await watchHand(game);
        if (from) await (distance(from, to) < 15 ? game.tap(...from) : game.drag(from, to));
        await game.run(1);
    }
}

const hasHeard = (game, sound) => () => game.log.some(line => line.startsWith('sound ') && line.endsWith(` ${sound}`));

async function bowl(game) {
    while (!(await game.placeOf('/Game'))) await game.run(1);
    for (let taps = 0; await game.placeOf('/Game'); ++taps) {
        assert(taps < 500, 'the match has no end');
        await game.tap(350, 285);
        await game.run(0.7);
    }
}

async function takeReward(game) {
    await game.touch('Treasure');
    await game.touch('Continue');
}

/// Also where she has to pull the picture along, to the left.
async function carryDollTo(game, place) {
    const [x, y] = await game.inView('Doll'), body = 50;
    await game.press(x, y - body);
    await game.glide(20, middle[1]);
    while (!((await game.placeOf(place))?.x > 120)) await game.run(0.25);
    await game.glide(...middle);
    const [left, top] = await game.inView(place);
    await game.glide(left, top - body);
    await game.release();
}

async function film(game) {
    const [x, y] = await game.inView('LinaCell'), place = await game.inView('/Places/LeftDoll/Middle');
    await game.press(x, y);
    await game.glide(x, y - 30); // out of the list
    await game.glide(...place);
    await game.release();
    await game.touch('/Controls/Record');
    await game.run(3);
    await game.touch('/Controls/Stop');
    await game.touch('/Playback/Buttons/Play');
}

/// A cover that has not come is of one colour.
async function countColours(game, name) {
    const [x, y] = await game.inView(name), { bytes, width, depth } = new Picture(await game.picture());
    const colours = new Set();
    for (let row = y - 20; row < y + 20; ++row)
        for (let column = x - 30; column < x + 30; ++column)
            colours.add(bytes.readUIntBE((Math.round(row) * width + Math.round(column)) * depth, 3));
    return colours.size;
}

await test('the first afternoon', async open => {
    const game = await open({ options: ['--seed', '1', '--log'], driven: true, screen: { width: 640, height: 360, scale: 1 } });
    await game.touch('/UI/Play/Button');
    await followHand(game, hasHeard(game, 'lesson_as_you_like'));
    await game.touch('/Club/UI/Creator/Done');
    await followHand(game, hasHeard(game, 'lesson_entrance'));
    await carryDollTo(game, '/Zones/Bowling/Entrance');
    await followHand(game, hasHeard(game, 'bowling'));
    await bowl(game);
    await takeReward(game);

    await game.touch('/Club/UI/Back');
    await game.touch('/Clubs/Dance');
    await game.inView('/Club/UI/Back');
    await carryDollTo(game, '/Zones/Studio/Entrance');
    await game.touch('/Club/PlayButton/Holder/Face');
    await game.touch('/Stories/New');
    await followHand(game, () => game.log.includes('Store: "MusicVideoTutorial" = 1'));
    await game.touch('/Catalogue/Tabs/Dolls');
    await film(game);
    assert((await countColours(game, '/Covers/Pictures/Second')) > 300);
    await game.touch('/Covers/Pictures/Second');
    await takeReward(game);
    await game.inView('/Club/UI/Back');
});
