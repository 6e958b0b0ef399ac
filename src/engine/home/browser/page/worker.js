'use strict';
// Keeps the game on the device, where the browser allows it: over https and from localhost. Each version has a store of its own,
// whose list of files `files` and name `version` tools/web/site writes before this. Files tell their content by their names, so
// a new version takes over what hasn't changed. It begins once all that the game's start needs is there, and at the next start:
// as long as a page plays, it gets the files of its own version.

const storeOf = name => `fourclubs ${name}`;

self.addEventListener('install', event => event.waitUntil(prepare()));
self.addEventListener('message', () => self.skipWaiting()); // a page that is about to begin
self.addEventListener('activate', event => event.waitUntil(forgetOthers().then(() => self.clients.claim())));
self.addEventListener('fetch', event => {
    const { origin, pathname } = new URL(event.request.url), home = new URL(self.registration.scope);
    if (event.request.method !== 'GET' || origin !== home.origin || !pathname.startsWith(home.pathname)) return;
    const name = pathname.slice(home.pathname.length) || 'index.html';
    if (files.includes(name)) event.respondWith(answer(name));
});

async function prepare() {
    const store = await caches.open(storeOf(version));
    for (const name of beginning) await keep(store, name);
}

async function forgetOthers() {
    const store = await caches.open(storeOf(version));
    for (const name of files) {
        const known = !(await store.match(name)) && (await caches.match(name));
        if (known) await store.put(name, known);
    }
    for (const name of await caches.keys()) if (name.startsWith(storeOf('')) && name !== storeOf(version)) await caches.delete(name);
}

/// From another version's store, if that has it. The page itself has the same name in each.
async function keep(store, name) {
    const known = name !== 'index.html' && (await caches.match(name));
    const found = known || (await fetch(name, { cache: name === 'index.html' ? 'no-store' : 'default' }));
    if (!found.ok) throw new Error(`${name}: ${found.status}`);
    await store.put(name, found);
}

async function answer(name) {
    const store = await caches.open(storeOf(version)), known = await store.match(name);
    if (known) return known;
    const found = await fetch(name);
    if (found.ok) store.put(name, found.clone()).catch(() => {}); // a full device: it plays on
    return found;
}
