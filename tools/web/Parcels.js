'use strict';
// Lays things into parcels, so that a scene fetches little that it doesn't need, and not many of them.

const request = 30_000; // bytes that could have come in the time that one more request takes
const largest = 1_000_000; // bytes, unless one thing is larger

const sizeOf = things => things.reduce((sum, thing) => sum + thing.bytes.length, 0);
const countLacking = (of, inOther) => [...of].reduce((sum, scene) => sum + !inOther.has(scene), 0);

/// What two parcels gain when they become one: requests saved, less what scenes then fetch without need.
function gain(a, b) {
    const [onlyA, onlyB] = [countLacking(a.scenes, b.scenes), countLacking(b.scenes, a.scenes)];
    return request * (a.scenes.size - onlyA) - a.size * onlyB - b.size * onlyA;
}

function mergeBest(parcels) {
    let best = { gain: 0 };
    for (const [i, a] of parcels.entries())
        for (const b of parcels.slice(i + 1)) {
            const found = gain(a, b);
            if (found > best.gain) best = { gain: found, a, b };
        }
    if (!best.a) return false;
    const { a, b } = best;
    parcels.splice(parcels.indexOf(b), 1);
    a.things.push(...b.things);
    a.size += b.size;
    for (const scene of b.scenes) a.scenes.add(scene);
    return true;
}

function split({ things }) {
    const parts = [];
    for (const thing of things) {
        if (!parts.length || sizeOf(parts.at(-1)) + thing.bytes.length > largest) parts.push([]);
        parts.at(-1).push(thing);
    }
    return parts;
}

/// Lists of things. `scenesOf` tells who needs a thing.
exports.lay = (things, scenesOf) => {
    const byScenes = new Map();
    for (const thing of things) {
        const scenes = scenesOf(thing), key = [...scenes].sort().join();
        if (!byScenes.has(key)) byScenes.set(key, { scenes: new Set(scenes), things: [], size: 0 });
        byScenes.get(key).things.push(thing);
        byScenes.get(key).size += thing.bytes.length;
    }
    const parcels = [...byScenes.values()];
    while (mergeBest(parcels));
    return parcels.flatMap(split);
};
