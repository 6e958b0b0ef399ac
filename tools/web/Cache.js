'use strict';
// What takes long to make is made once for a machine, and kept beside the user's other caches while somebody asks for it.

const { execFileSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const fs = require('node:fs');
const os = require('node:os');
const path = require('node:path');

const folder = path.join(process.env.XDG_CACHE_HOME ?? path.join(os.homedir(), '.cache'), 'fourclubs-web/site');

exports.hashOf = bytes => createHash('sha256').update(bytes).digest('hex').slice(0, 16);

/// `kind` tells what is made of these bytes, and how.
exports.cached = async (bytes, kind, make) => {
    const file = path.join(folder, exports.hashOf(bytes) + kind);
    if (fs.existsSync(file)) {
        fs.utimesSync(file, new Date(), new Date());
    } else {
        fs.mkdirSync(folder, { recursive: true });
        const unfinished = `${file}.${process.pid}`;
        fs.writeFileSync(unfinished, await make());
        fs.renameSync(unfinished, file);
    }
    return fs.readFileSync(file);
};

/// What nobody has asked for in 100 days.
exports.forgetOld = () => execFileSync('find', [folder, '-ignore_readdir_race', '-type', 'f', '-mtime', '+100', '-delete']);
