'use strict';

const os = require('node:os');

/// Awaits `work` for each item, for as many at once as there are processors.
exports.sideBySide = async (items, work) => {
    const rest = [...items];
    const goOn = async () => {
        while (rest.length) await work(rest.shift());
    };
    await Promise.all(Array.from({ length: os.availableParallelism() }, goOn));
};
