/** Where other apps send files that are shared into this one. The manifest names the same path and field. */
export const sharePath = "/share-target";
const field = "files";

/** Names, in the address that the app then opens at, what has arrived. */
export const arrivalParameter = "shared-in";

const inbox = "shared-in";
const arrivals = "arrived-";
const nameHeader = "x-file-name";

/** Keeps the files until the page that they open has said whether they come from the phone's share sheet. */
export async function receive(request: Request): Promise<Response> {
  const form = await request.formData();
  const files = form.getAll(field).filter((entry) => entry instanceof File);
  for (const name of await caches.keys()) if (name.startsWith(arrivals)) await caches.delete(name);
  const arrival = crypto.randomUUID();
  const cache = await caches.open(arrivals + arrival);
  for (const [index, file] of files.entries()) {
    const headers = { "content-type": file.type, [nameHeader]: encodeURIComponent(file.name) };
    await cache.put(`${sharePath}/${index}`, new Response(file, { headers })); // one by one, which keeps their order
  }
  return Response.redirect(`/?${arrivalParameter}=${arrival}`, 303);
}

/**
 * Puts what has arrived into the inbox, where it waits for a sign-in; files shared earlier make room. Resolves to whether
 * there was such an arrival: anybody can make up an address that names one.
 */
export function accept(arrival: string): Promise<boolean> {
  return navigator.locks.request(inbox, async () => {
    if (!(await caches.has(arrivals + arrival))) return false;
    const arrived = await caches.open(arrivals + arrival);
    await caches.delete(inbox);
    const cache = await caches.open(inbox);
    for (const entry of await arrived.keys()) await cache.put(entry, (await arrived.match(entry))!);
    return caches.delete(arrivals + arrival);
  });
}

export const refuse = (arrival: string): Promise<boolean> => caches.delete(arrivals + arrival);

/**
 * Hands each shared file out once, in the order in which they came. They leave the inbox when `keep` has taken all of
 * them: after a failure, such as a full disk, they wait for the next time.
 */
export function takeSharedFiles<Kept>(keep: (files: File[]) => Promise<Kept>): Promise<Kept> {
  return navigator.locks.request(inbox, async () => {
    const cache = await caches.open(inbox);
    const files = (await cache.matchAll()).map(async (response) => {
      const name = decodeURIComponent(response.headers.get(nameHeader) ?? "");
      const content = await response.blob();
      return new File([content], name, { type: content.type });
    });
    const kept = await keep(await Promise.all(files));
    await caches.delete(inbox);
    return kept;
  });
}

/** Forgets what waits in the inbox. */
export const dropSharedFiles = (): Promise<boolean> => navigator.locks.request(inbox, () => caches.delete(inbox));
