'use strict';
// Music is most of what sounds weigh. The site has it at half the size.

const { execFile } = require('node:child_process');
const fs = require('node:fs');
const path = require('node:path');
const { promisify } = require('node:util');

const { cached } = require('./Cache.js');

const worthwhile = 100_000; // bytes; what is shorter is of little weight, and often a single stroke that one would hear
const quality = 1; // of Vorbis, some 70 kbit/s; nothing is lost below 14 kHz

/// Of an Ogg file: it tells its rate at the start, and on its last page how many samples there are.
const secondsOf = bytes => Number(bytes.readBigUInt64LE(bytes.lastIndexOf('OggS') + 6)) / bytes.readUInt32LE(40);
exports.secondsOf = secondsOf;

exports.read = async file => {
    const bytes = fs.readFileSync(file);
    if (bytes.length < worthwhile) return bytes;
    const smaller = await cached(bytes, `.q${quality}.ogg`, async () => {
        const made = path.join(fs.mkdtempSync('/tmp/fourclubs-'), 'sound.ogg');
        await promisify(execFile)('ffmpeg', ['-nostdin', '-v', 'error', '-i', file, '-c:a', 'libvorbis', '-q:a', quality, made]);
        const result = fs.readFileSync(made);
        fs.rmSync(path.dirname(made), { recursive: true });
        return result;
    });
    // Some lose their last 20 ms: loops would come too early.
    return secondsOf(smaller) === secondsOf(bytes) ? smaller : bytes;
};
