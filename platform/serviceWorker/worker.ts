/// <reference lib="webworker" />
import { backendPaths } from "../backendPaths";
import { filesOfThisVersion, version } from "./build";
import { openTapped, receivePush } from "./pushes";
import { receive, sharePath } from "./sharedInbox";
import { isOfVersion } from "./startPage";

declare const self: ServiceWorkerGlobalScope;

// The app's files, so that it starts without a connection and changes its version only as a whole.
const cacheName = `app-${version}`;

const isAppCache = (name: string) => name.startsWith("app-");

/** Many servers answer with the start page for a file that they don't have yet, or any more. */
const isStartPage = ({ headers }: Response) => headers.get("content-type")?.startsWith("text/html") ?? false;

/**
 * So many files are fetched at a time. Over HTTP/1.1 a browser has six connections to a server, and what somebody does
 * meanwhile, such as signing in, would wait behind the whole app.
 */
const filesAtOnce = 3;

/** Fills this version's cache; a file whose name holds its content's hash is taken over from an earlier version. */
async function install() {
  const cache = await caches.open(cacheName);
  const left = filesOfThisVersion.values();
  async function fill() {
    for (const file of left) {
      const isSound = (response: Response) => response.ok && isStartPage(response) === (file === "/");
      const known = file.startsWith("/assets/") ? await caches.match(file, { ignoreVary: true }) : undefined;
      const response = known && isSound(known) ? known : await fetch(file, { cache: "no-cache" });
      // The earlier version stays then.
      if (!isSound(response)) throw new Error(`${file} answered ${response.status}, or with something else`);
      if (file === "/" && !isOfVersion(await response.clone().text(), filesOfThisVersion)) {
        throw new Error("The server still has the start page of another version");
      }
      await cache.put(file, response);
    }
  }
  await Promise.all(Array.from({ length: filesAtOnce }, fill));
}

async function removeEarlierVersions() {
  const names = await caches.keys();
  await Promise.all(names.filter((name) => isAppCache(name) && name !== cacheName).map((name) => caches.delete(name)));
}

/**
 * The app's own file from the cache, else from the network; what is loaded on demand is kept once it was used. On a phone
 * that is full, or whose storage is broken, the network alone will do.
 */
async function answer(request: Request): Promise<Response> {
  const cache = await caches.open(cacheName).catch(() => undefined);
  const path = request.mode === "navigate" ? "/" : new URL(request.url).pathname;
  const known = await cache?.match(path, { ignoreVary: true }).catch(() => undefined);
  if (known) return known;
  const response = await fetch(request);
  const isKept = response.ok && !isStartPage(response) && path.startsWith("/assets/");
  if (isKept) await cache?.put(path, response.clone()).catch(() => {});
  return response;
}

self.addEventListener("install", (event) => event.waitUntil(install()));
/** The page of a first visit, too, gets its files from here: a release would else take away what it hasn't loaded yet. */
async function takeOver() {
  await removeEarlierVersions();
  await self.clients.claim();
}

self.addEventListener("activate", (event) => event.waitUntil(takeOver()));

// A new version waits until the app asks for it, since a half-old page would load files that are gone.
self.addEventListener("message", (event) => {
  if (event.data === "skipWaiting") void self.skipWaiting();
});

self.addEventListener("push", (event) => event.waitUntil(receivePush(event.data?.json() ?? {})));
self.addEventListener("notificationclick", (event) => event.waitUntil(openTapped(event.notification)));

self.addEventListener("fetch", (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method === "POST" && pathname === sharePath) return event.respondWith(receive(request));
  const isOurs = request.method === "GET" && origin === self.location.origin && !backendPaths.test(pathname);
  if (isOurs && pathname !== "/version.json") event.respondWith(answer(request));
});
