'use strict';
// Picture packs, as src/engine/draw/PicturePack.cpp writes them: packed pixels, the list of pictures, where that starts, a mark.

const fs = require('node:fs');

const markAndStart = 16; // bytes
const mark = 'PCPACK01'; // of the format that is read here

exports.read = file => {
    const bytes = fs.readFileSync(file);
    if (bytes.toString('latin1', bytes.length - mark.length) !== mark)
        throw new Error(`tools/web/Packs.js can't read the format of ${file}`);
    const listAt = Number(bytes.readBigUInt64LE(bytes.length - markAndStart));
    const pictures = [];
    let at = listAt;
    const number = size => bytes.readUIntLE((at += size) - size, size);
    while (at < bytes.length - markAndStart) {
        const length = number(2);
        const name = bytes.toString('utf8', at, (at += length));
        at += 4 * (2 + 2 + 1 + 2 + 2 + 4); // size, pivot, pixels per unit, place, width and height, rims
        for (let lines = number(2); lines > 0; --lines) {
            const corners = number(2);
            at += corners * 8;
        }
        at += 8; // source
        const start = Number(bytes.readBigUInt64LE(at)), size = Number(bytes.readBigUInt64LE(at + 8));
        at += 16;
        pictures.push({ name, start, bytes: bytes.subarray(start, start + size) });
    }
    return { file, pictures, listAt, list: bytes.subarray(listAt) };
};
