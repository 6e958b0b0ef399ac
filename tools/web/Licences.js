'use strict';
// The licences of what others made and the site holds: with each copy of it goes their text.

const fs = require('node:fs');

const made = 'build/web/libraries/made'; // there each library of tools/web/libraries leaves its licence
const ofFluentEmoji = 'content/FLUENT_EMOJI_LICENCE.txt'; // its packages only name it
const others = {
    emscripten: '/usr/share/doc/emscripten/copyright',
    'fluidr3mono-gm-soundfont': '/usr/share/doc/fluidr3mono-gm-soundfont/copyright',
    '@expo-google-fonts/nunito': 'node_modules/@expo-google-fonts/nunito/LICENSE_FONT',
    '@iconify-json/fluent-emoji': ofFluentEmoji,
    '@iconify-json/fluent-emoji-flat': ofFluentEmoji,
};

exports.licences = () => {
    for (const name in JSON.parse(fs.readFileSync('package.json')).dependencies)
        if (!others[name]) throw new Error(`${name} is new: tools/web/Licences.js must say where its licence is.`);
    const libraries = fs.readFileSync('tools/web/libraries', 'utf8').match(/(?<=^library )\S+/gm);
    const files = [...libraries.map(name => [name, `${made}/${name}`]), ...Object.entries(others)];
    const texts = files.map(([name, file]) => {
        if (!fs.existsSync(file)) throw new Error(`The licence of ${name} is missing: ${file}`);
        return `\n\n======== ${name} ========\n\n${fs.readFileSync(file, 'utf8')}`;
    });
    return fs.readFileSync('content/CREDITS.md', 'utf8') + texts.join('');
};
