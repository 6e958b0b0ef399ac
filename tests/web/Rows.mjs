// What a browser keeps for the game, read and written without it.

async function addAndRead(added) {
    const answer = request => new Promise((done, fail) => Object.assign(request, { onsuccess: done, onerror: fail }));
    const asked = indexedDB.open('fourclubs');
    asked.onupgradeneeded = () => asked.result.createObjectStore('preferences');
    await answer(asked);
    const rows = asked.result.transaction('preferences', 'readwrite').objectStore('preferences');
    for (const [key, value] of added) rows.put(typeof value === 'number' ? value : new TextEncoder().encode(value), key);
    const keys = rows.getAllKeys(), values = rows.getAll();
    asked.result.close();
    await answer(values);
    const read = value => (typeof value === 'number' ? value : new TextDecoder().decode(value));
    return keys.result.map((key, i) => [key, read(values.result[i])]);
}

/// JavaScript for a page of the site. It adds these numbers and texts, and gives all there are, by their keys. A script that
/// runs before the page's own adds them before the game reads.
export const rows = (added = {}) => `(${addAndRead})(${JSON.stringify(Object.entries(added))})`;
