'use strict';
// Which pictures and sounds each scene needs, and when: found out by playing each one with the desktop's program.

const { execFile } = require('node:child_process');
const fs = require('node:fs');
const path = require('node:path');
const { promisify } = require('node:util');

const { cached } = require('./Cache.js');
const { sideBySide } = require('./SideBySide.js');

const program = 'build/fast/fourclubs';
const playedFor = 40; // s of the game's time; it takes a few
const lessons = { with: ['--lessons'], without: [] };

/// All files below a folder, as paths from the project's.
const below = folder =>
    fs.readdirSync(folder, { recursive: true })
        .map(name => path.join(folder, name))
        .filter(file => fs.statSync(file).isFile())
        .sort();

/// The scenes' texts decide what they need. When only a drawing changes, what was found out stays true.
const decisive = (texts, packs) =>
    Buffer.concat([
        fs.readFileSync(__filename),
        ...texts.flatMap(file => [Buffer.from(file), fs.readFileSync(file)]),
        ...packs.flatMap(({ pictures }) => pictures.map(({ name }) => Buffer.from(name))),
    ]);

async function play(options) {
    const words = ['--needs', '--offscreen', '--play-alone', '--seed', '1', '--seconds', playedFor, ...options];
    const { stdout } = await promisify(execFile)(program, words, { maxBuffer: 1 << 28 }).catch(fault => {
        if (fault.code === 1 && fault.stdout) return fault; // something was logged as wrong; the tests tell what
        throw fault;
    });
    return stdout;
}

async function playAll() {
    const start = await play([]), scenes = start.match(/(?<=^\S+ 0 scene ).*/gm);
    const runs = scenes.flatMap(scene => Object.values(lessons).map(more => ['--scene', scene, '--stay', ...more]));
    const told = [start];
    await sideBySide(runs, async run => told.push(await play(run)));
    return told.join('');
}

/// Lines as `--needs` prints them, each once, with the earliest time.
exports.find = async (texts, packs) => {
    const found = await cached(decisive(texts, packs), '.needs', async () => {
        const earliest = new Map();
        for (const [, scene, time, need] of (await playAll()).matchAll(/^(\S+) ([\d.]+) (\w+ .*)$/gm)) {
            const key = `${scene} ${need}`;
            earliest.set(key, Math.min(earliest.get(key) ?? Infinity, time));
        }
        return [...earliest].map(([key, time]) => key.replace(' ', ` ${time} `)).join('\n');
    });
    return found.toString().split('\n').map(line => {
        const [, scene, time, kind, name] = line.match(/^(\S+) (\S+) (\S+) (.*)$/);
        return { scene, time: Number(time), kind, name };
    });
};
exports.below = below;
