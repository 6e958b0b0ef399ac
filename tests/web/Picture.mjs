// Pictures of the screen, and how much two of them differ.

import { inflateSync } from 'node:zlib';

const near = 24; // of 255: no eye tells such colours apart at once

export class Picture {
    /// Of a PNG as browsers and the game write them: 8 bits a colour, not interlaced.
    constructor(png) {
        const parts = [];
        for (let at = 8; at < png.length; at += 12 + png.readUInt32BE(at)) {
            const kind = png.toString('latin1', at + 4, at + 8), data = png.subarray(at + 8, at + 8 + png.readUInt32BE(at));
            if (kind === 'IHDR') Object.assign(this, { width: data.readUInt32BE(0), height: data.readUInt32BE(4), depth: data[9] === 6 ? 4 : 3 });
            if (kind === 'IDAT') parts.push(data);
        }
        this.#unfilter(inflateSync(Buffer.concat(parts)));
    }

    /// Each row names the filter by which its bytes were made smaller: what stands left, above, or both, was taken away.
    #unfilter(packed) {
        const { depth } = this, length = this.width * depth;
        this.bytes = Buffer.alloc(this.height * length);
        for (let row = 0; row < this.height; ++row) {
            const filter = packed[row * (length + 1)], from = row * (length + 1) + 1, to = row * length;
            for (let i = 0; i < length; ++i) {
                const left = i < depth ? 0 : this.bytes[to + i - depth], up = row ? this.bytes[to + i - length] : 0;
                const both = i < depth || !row ? 0 : this.bytes[to + i - length - depth];
                const guess = [0, left, up, (left + up) >> 1, filter === 4 ? nearest(left, up, both) : 0][filter];
                this.bytes[to + i] = packed[from + i] + guess;
            }
        }
    }

    /// By a quarter to the left.
    turn() {
        const { bytes, width, height, depth } = this;
        Object.assign(this, { bytes: Buffer.alloc(bytes.length), width: height, height: width });
        for (let y = 0; y < height; ++y)
            for (let x = 0; x < width; ++x) {
                const from = (y * width + x) * depth;
                bytes.copy(this.bytes, ((width - 1 - x) * height + y) * depth, from, from + depth);
            }
        return this;
    }

    /// How many pixels are no mixture of what the other picture has there and beside it. So edges may lie a pixel off, and
    /// be smoothed in another way.
    strangeIn(other) {
        let count = 0;
        for (let y = 1; y < this.height - 1; ++y)
            for (let x = 1; x < this.width - 1; ++x) if (!this.#fits(x, y, other)) ++count;
        return count;
    }

    #fits(x, y, other) {
        const own = (y * this.width + x) * this.depth, its = (y * other.width + x) * other.depth;
        const row = other.width * other.depth;
        for (let color = 0; color < 3; ++color) {
            const value = this.bytes[own + color];
            let least = other.bytes[its + color], most = least;
            if (Math.abs(value - least) <= near) continue;
            for (let up = its + color - row; up <= its + color + row; up += row)
                for (let at = up - other.depth; at <= up + other.depth; at += other.depth) {
                    least = Math.min(least, other.bytes[at]);
                    most = Math.max(most, other.bytes[at]);
                }
            if (value < least - near || value > most + near) return false;
        }
        return true;
    }
}

function nearest(left, up, both) {
    const guess = left + up - both;
    const [byLeft, byUp, byBoth] = [left, up, both].map(value => Math.abs(guess - value));
    return byLeft <= byUp && byLeft <= byBoth ? left : byUp <= byBoth ? up : both;
}
