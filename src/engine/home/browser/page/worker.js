'use strict';
// Keeps the game on the device, where the browser allows it: over https and from localhost. Names tell what their files hold
// (NAME.HASH), so one store serves all versions. Only the page has the same name in each, and it names whatever the game's start
// needs: a new one is kept once all of that is here, and whatever parcels are new in it, as she must lack nothing that she had. The next
// start is the new version's. The rest comes from parcels.js.

const home = self.registration.scope, hashed = /[\w-]+\.[0-9a-f]{16}\.\w+/g;
const store = () => caches.open('fourclubs');

// A newer worker comes while she still plays the version before, and would forget its files.
self.addEventListener('install', event => self.registration.active || event.waitUntil(keepNewest()));
self.addEventListener('activate', event => event.waitUntil(self.clients.claim()));
self.addEventListener('fetch', event => {
    const { request } = event, { origin, pathname } = new URL(request.url), name = `${origin}${pathname}`.split(home)[1];
    const isPage = name === '' || name === 'index.html';
    if (isPage || name?.match(hashed)) event.respondWith(answer(isPage ? home : name, request));
    if (isPage) event.waitUntil(keepNewest().catch(giveUp).catch(() => {})); // without a network, or on a full device, the old one stays
});

async function answer(name, request) {
    const kept = await store().then(files => files.match(name)).catch(() => {}); // a full device may have damaged it
    return kept ?? fetch(request);
}

async function keepNewest() {
    // What is here is read first: an earlier start may put the newer page there meanwhile.
    const kept = await store(), older = await (await kept.match(home))?.text(), { page, sizes } = await askServer(home);
    const keep = async (name, size) => (await kept.match(name)) || kept.put(name, await fetchWhole(name, size));
    for (const name in sizes) await keep(name, sizes[name]);
    if (page === older) return forgetOthers(); // nobody plays an older version any more: see store.js
    const canBegin = older && (await hasAll(older.match(hashed))); // else she waits for the newer one
    const parcels = canBegin ? newParcels(await readPlan(page), await readPlan(older)) : [];
    for (const { file, size } of parcels) await keep(file, size);
    if (await hasAll([...Object.keys(sizes), ...parcels.map(({ file }) => file)])) // store.js may have made room meanwhile
        await kept.put(home, new Response(page, { headers: { 'Content-Type': 'text/html' } }));
}
/// What she makes needs the room of a newer version that doesn't fit beside hers.
const giveUp = ({ name }) => name === 'QuotaExceededError' && forgetOthers();

const readPlan = async page => (await (await store()).match(page.match(/parcels\.\w+\.json/)[0])).text();
const nameOf = ({ url }) => url.split('/').pop();
async function hasAll(names) {
    const kept = (await (await store()).keys()).map(nameOf);
    return names.every(name => kept.includes(name));
}
/// All but the version that the next start takes.
async function forgetOthers() {
    const kept = await store(), page = await (await kept.match(home)).text();
    const names = new Set(['', ...page.match(hashed), ...(await readPlan(page)).match(hashed)]);
    for (const request of await kept.keys()) if (!names.has(nameOf(request))) await kept.delete(request);
}
