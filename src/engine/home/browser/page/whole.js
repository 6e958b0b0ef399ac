'use strict';
// For the page and for worker.js: tools/web/Site.js writes this into both. Names tell what files hold (NAME.HASH), so that a browser may
// keep them for good. But a full disk or an upload leaves half a file, which it would keep as well.

/// The newest page, and what it says of its version. It throws if only half of it has come, or if something else has answered, such as
/// a hotel's network.
async function askServer(home) {
    const page = await (await fetch(home, { cache: 'no-store' })).text();
    return { page, ...JSON.parse(page.match(/site = ({.*?});[^]*<\/html>/)[1]) };
}
/// The browser keeps what it gives, unless it lacks room.
async function fetchWhole(name, size) {
    for (const cache of ['default', 'reload']) {
        const answer = await fetch(name, { cache }), content = await answer.blob();
        if (content.size === size) return new Response(content, answer);
        const device = await self.caches?.open('fourclubs').catch(() => null); // see worker.js
        await device?.delete(name);
    }
    throw new Error(`${name} is not whole`);
}
/// The parcels that are new in a newer version. Both are texts of parcels.json.
const newParcels = (newer, older) => JSON.parse(newer).parcels.filter(({ file }) => !older.includes(file));
