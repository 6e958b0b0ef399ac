'use strict';
// What a phone wants to know when it puts the game on its home screen.

const { execFile } = require('node:child_process');
const fs = require('node:fs');
const path = require('node:path');
const { promisify } = require('node:util');

const sizes = [192, 512]; // pixels, as phones ask for

async function drawIcon(size) {
    const made = path.join(fs.mkdtempSync('/tmp/fourclubs-'), 'icon.png');
    const words = ['--scene', 'Icon', '--offscreen', '--seed', 1, '--size', `${size}x${size}`, '--picture', `1=${made}`];
    await promisify(execFile)('build/fast/fourclubs', words);
    const bytes = fs.readFileSync(made);
    fs.rmSync(path.dirname(made), { recursive: true });
    return bytes;
}

/// Returns its name in the site.
exports.addManifest = async (site, page) => {
    const manifest = JSON.parse(fs.readFileSync(path.join(page, 'manifest.json')));
    manifest.icons = [];
    for (const size of sizes)
        manifest.icons.push({ src: site.add('icon.png', await drawIcon(size)), sizes: `${size}x${size}`, purpose: 'any maskable' });
    return site.add('manifest.json', JSON.stringify(manifest));
};
