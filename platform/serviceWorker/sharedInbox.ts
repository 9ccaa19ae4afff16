/** Where other apps send files that are shared into this one. The manifest names the same path and field. */
export const sharePath = "/share-target";
const field = "files";

const inbox = "shared-in";
const nameHeader = "x-file-name";

/** Keeps the files until the app asks for them, which may be after a sign-in; files shared earlier make room. */
export async function receive(request: Request): Promise<Response> {
  const form = await request.formData();
  const files = form.getAll(field).filter((entry) => entry instanceof File);
  await caches.delete(inbox);
  const cache = await caches.open(inbox);
  for (const [index, file] of files.entries()) {
    const headers = { "content-type": file.type, [nameHeader]: encodeURIComponent(file.name) };
    await cache.put(`${sharePath}/${index}`, new Response(file, { headers })); // one by one, which keeps their order
  }
  return Response.redirect("/", 303);
}

/** Hands out each shared file once, in the order in which they came. */
export async function takeSharedFiles(): Promise<File[]> {
  const cache = await caches.open(inbox);
  const files: File[] = [];
  for (const request of await cache.keys()) {
    const response = await cache.match(request);
    if (!response || !(await cache.delete(request))) continue; // another caller was faster
    const name = decodeURIComponent(response.headers.get(nameHeader) ?? "");
    const content = await response.blob();
    files.push(new File([content], name, { type: content.type }));
  }
  return files;
}
