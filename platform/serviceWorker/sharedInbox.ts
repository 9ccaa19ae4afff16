/** Where other apps send files that are shared into this one. The manifest names the same path and field. */
export const sharePath = "/share-target";
const field = "files";

const inbox = "shared-in";
const nameHeader = "x-file-name";

/** Keeps the files until the app asks for them, which may be after a sign-in; files shared earlier make room. */
export async function receive(request: Request): Promise<Response> {
  const form = await request.formData();
  const files = form.getAll(field).filter((entry) => entry instanceof File);
  await navigator.locks.request(inbox, async () => {
    await caches.delete(inbox);
    const cache = await caches.open(inbox);
    for (const [index, file] of files.entries()) {
      const headers = { "content-type": file.type, [nameHeader]: encodeURIComponent(file.name) };
      await cache.put(`${sharePath}/${index}`, new Response(file, { headers })); // one by one, which keeps their order
    }
  });
  return Response.redirect("/", 303);
}

/**
 * Hands each shared file out once, in the order in which they came. They leave the inbox when `keep` has taken all of
 * them: after a failure, such as a full disk, they wait for the next time.
 */
export function takeSharedFiles<Kept>(keep: (file: File) => Promise<Kept>): Promise<Kept[]> {
  return navigator.locks.request(inbox, async () => {
    const cache = await caches.open(inbox);
    const responses = await cache.matchAll();
    const kept = await Promise.all(
      responses.map(async (response) => {
        const name = decodeURIComponent(response.headers.get(nameHeader) ?? "");
        const content = await response.blob();
        return keep(new File([content], name, { type: content.type }));
      }),
    );
    await caches.delete(inbox);
    return kept;
  });
}
