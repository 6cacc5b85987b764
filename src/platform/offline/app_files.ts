/**
 * Stores the app's files for offline use. The key of a stored file contains its checksum, so that an update downloads
 * only files that have changed, and the former version can still use its own files.
 */
import { isStoredWhenUsed } from './stored_when_used';

/** Checksums of the app's files, such as "assets/svg/neck.svg" → "sha256-…". The build inserts them. */
declare const CHECKSUMS: Record<string, string>;

const checksums = new Map(Object.entries(CHECKSUMS));
const folder = new URL('./', location.href).href;
const cacheName = `files-${folder}`;

/** True for the caches of former app versions, whose service worker was made with Workbox. */
const isFormerCache = (name: string) => name === 'heard-and-read' || name.endsWith(`-precache-v2-${folder}`);

/** "https://tavolen.example/assets/neck.svg?sha256-…" → "assets/neck.svg", "https://tavolen.example/" → "index.html" */
const nameOf = (url: string) => url.replace(folder, '').replace(/[?#].*/, '') || 'index.html';

const keyOf = (file: string) => `${file}?${checksums.get(file)}`;

/** Returns the name of the app's file with this address, or undefined if the app has no such file. */
export function findFile(url: string): string | undefined {
  const file = nameOf(url);
  return checksums.has(file) ? file : undefined;
}

/** Returns a file from the device. Downloads and stores the file if it isn't on the device yet. */
export async function loadFile(file: string): Promise<Response> {
  const cache = await caches.open(cacheName);
  const stored = await cache.match(keyOf(file));
  if (stored) return stored;
  const loaded = (await findFormerCopy(file)) ?? (await download(file));
  await cache.put(keyOf(file), loaded.clone());
  return loaded;
}

/**
 * Stores this version of the app. Fails if a file is missing, incomplete or of another version, for example while the
 * app is being copied to the server. The browser then keeps the former version, and tries again at the next start.
 */
export async function storeApp(): Promise<void> {
  const used = await usedFiles();
  const files = [...checksums.keys()].filter(file => !isStoredWhenUsed(file) || used.has(withoutHash(file)));
  // Loads all files at the same time, because Firefox stops installations that take longer than a minute.
  await Promise.all(files.map(storeFile));
}

async function storeFile(file: string): Promise<void> {
  try {
    await loadFile(file);
  } catch (error) {
    // The app also works without these files, and loads them when it needs them.
    if (!/\.(sf2|woff2|png)$/.test(file)) throw error;
  }
}

/** Stores this version of a file that the learner has used in the former version, even if its hash has changed. */
export async function storeUsedFile(formerFile: string): Promise<void> {
  const file = [...checksums.keys()].find(name => withoutHash(name) === withoutHash(formerFile));
  if (file) await loadFile(file);
}

export async function deleteFormerFiles(): Promise<void> {
  for (const name of await caches.keys()) if (isFormerCache(name)) await caches.delete(name);
  const cache = await caches.open(cacheName);
  const keys = new Set([...checksums.keys()].map(file => folder + keyOf(file)));
  const former = (await cache.keys()).filter(({ url }) => !keys.has(url));
  await Promise.all(former.map(request => cache.delete(request)));
}

/** Returns the names of all files that this or a former version has stored, without their hashes. */
async function usedFiles(): Promise<Set<string>> {
  const names = new Set<string>();
  for (const name of (await caches.keys()).filter(name => name === cacheName || isFormerCache(name)))
    for (const { url } of await (await caches.open(name)).keys()) names.add(withoutHash(nameOf(url)));
  return names;
}

/** "assets/texts_fr-BJt1hYXV.js" → "assets/texts_fr.js" */
const withoutHash = (file: string) => file.replace(/-[\w-]{8}(?=\.\w+$)/, '');

/**
 * Finds a file in the caches of former app versions, whose keys contain no checksums. These caches may contain an older
 * file, or index.html in place of the file.
 */
async function findFormerCopy(file: string): Promise<Response | undefined> {
  const copy = await caches.match(file, { ignoreVary: true });
  if (!copy) return undefined;
  const hash = await crypto.subtle.digest('SHA-256', await copy.clone().arrayBuffer());
  const checksum = `sha256-${btoa(String.fromCharCode(...new Uint8Array(hash)))}`;
  return checksum === checksums.get(file) ? copy : undefined;
}

function download(file: string): Promise<Response> {
  // The browser's cache may contain an older file, or index.html, which many servers send in place of a missing file.
  return fetchChecked(file, 'default').catch(() => fetchChecked(file, 'reload'));
}

/** Fetches a file. Fails if the file is incomplete or of another app version. */
async function fetchChecked(file: string, cache: RequestCache): Promise<Response> {
  const checksum = checksums.get(file) ?? '';
  const isPage = file === 'index.html';
  const response = await fetch(file, { cache, integrity: isPage ? '' : checksum });
  const content = await response.arrayBuffer();
  // Some web hosts add scripts to index.html, which changes the checksum of the whole file. The build has therefore
  // written the original checksum at the end of the page. An incomplete page lacks it.
  if (isPage && !new TextDecoder().decode(content).includes(checksum)) throw new TypeError(`Wrong ${file}`);
  const headers = new Headers(response.headers);
  // Browsers don't store responses with the header `Vary: *`.
  headers.delete('Vary');
  return new Response(content, { headers });
}
