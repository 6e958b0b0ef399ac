'use strict';
// The files of a site. Names tell their content (NAME.HASH), so that a browser may keep them for good. Each has a smaller form
// beside it for each way in which browsers unpack: FILE.br and FILE.gz.

const fs = require('node:fs');
const path = require('node:path');
const { promisify } = require('node:util');
const zlib = require('node:zlib');

const { cached, hashOf } = require('./Cache.js');
const { sideBySide } = require('./SideBySide.js');

const ways = {
    '.br': bytes => promisify(zlib.brotliCompress)(bytes, { params: { [zlib.constants.BROTLI_PARAM_QUALITY]: 10 } }),
    '.gz': bytes => promisify(zlib.gzip)(bytes, { level: 9 }),
};

const keptFor = 30 * 24 * 3600e3; // ms since a newer version came

exports.Site = class {
    files = new Map(); // name → bytes
    names = {}; // what the page asks for → name

    constructor(folder) {
        this.folder = folder;
    }

    /// Returns its name in the site.
    add(file, content) {
        const bytes = Buffer.from(content), { name, ext } = path.parse(file);
        const hashed = `${name}.${hashOf(bytes)}${ext}`;
        this.files.set(hashed, bytes);
        return hashed;
    }

    /// The one file that is asked for by its own name tells the others'.
    addPage(page, program) {
        for (const file of ['first-en.webp', 'first-ru.webp', 'fourclubs.js', 'fourclubs.wasm'])
            this.names[file] = this.add(file, fs.readFileSync(path.join(program, file)));
        const read = file => fs.readFileSync(path.join(page, file), 'utf8'), whole = read('whole.js');
        const ownFiles = /(?<= src="|<link rel="manifest" href=")[^"]+/g;
        const text = read('index.html').replace('//= whole.js\n', () => whole)
            .replace(ownFiles, file => this.names[file] ?? this.add(file, read(file)));
        const ofStart = `${text}${JSON.stringify(this.names)}`.match(/[\w-]+\.[0-9a-f]{16}\.\w+/g);
        const sizes = Object.fromEntries(ofStart.map(name => [name, this.files.get(name).length]));
        const version = hashOf(text + JSON.stringify(sizes)), site = JSON.stringify({ ...this.names, sizes, version });
        this.files.set('index.html', Buffer.from(text.replace('<script src=', `<script>const site = ${site};</script>\n$&`)));
        this.files.set('worker.js', Buffer.from(read('worker.js') + whole));
    }

    /// It may be handed out just now: each file takes its place at once, and those that the page names are there before it.
    async write() {
        const unfinished = `${this.folder}.new`;
        fs.rmSync(unfinished, { recursive: true, force: true });
        fs.mkdirSync(unfinished, { recursive: true });
        await sideBySide(this.files, async ([name, bytes]) => {
            fs.writeFileSync(path.join(unfinished, name), bytes);
            for (const [way, pack] of Object.entries(ways))
                fs.writeFileSync(path.join(unfinished, name + way), await cached(bytes, way, () => pack(bytes)));
        });
        this.#takeOlder(unfinished);
        fs.mkdirSync(this.folder, { recursive: true });
        const files = fs.readdirSync(unfinished), isNamed = file => /\.[0-9a-f]{16}\./.test(file);
        for (const file of files.sort((one, other) => isNamed(other) - isNamed(one)))
            fs.renameSync(path.join(unfinished, file), path.join(this.folder, file));
        for (const file of fs.readdirSync(this.folder).filter(file => !files.includes(file)))
            fs.rmSync(path.join(this.folder, file), { recursive: true });
        fs.rmSync(unfinished, { recursive: true });
    }
    /// Who plays an older version still asks for its files. Browsers take them packed, and the app for Android leaves those out.
    /// They are linked: who breaks this off has lost none, and each keeps its time, at which a newer version came.
    #takeOlder(unfinished) {
        const there = fs.existsSync(this.folder) ? fs.readdirSync(this.folder) : [], now = new Date();
        for (const file of there.filter(file => ways[path.extname(file)] && !fs.existsSync(path.join(unfinished, file)))) {
            const from = path.join(this.folder, file), isOfLast = there.includes(path.parse(file).name);
            if (isOfLast) fs.utimesSync(from, now, now);
            if (now - fs.statSync(from).mtimeMs < keptFor) fs.linkSync(from, path.join(unfinished, file));
        }
    }
};
