import { GraphQLError } from "graphql";
import type { Context, Routes } from "../features";
import { perSandbox, type Store } from "../store";

interface StoredFile {
  content: BodyInit;
  type: string;
  disposition: string;
}

/** What a signed address allows. */
interface Permit {
  target: string;
  expires: number;
}

const storageOf = perSandbox(() => ({
  files: new Map<string, StoredFile>(),
  permits: new Map<string, Permit>(),
  /** Who was given the address of an upload, by its path. */
  uploaders: new Map<string, string>(),
}));

const lifetimeMs = 15 * 60_000;
const largestFile = 20 * 1024 * 1024;

function signedAddress({ store, origin }: Pick<Context, "store" | "origin">, method: "GET" | "PUT", path: string) {
  const signature = crypto.randomUUID();
  storageOf(store).permits.set(signature, { target: `${method} ${path}`, expires: Date.now() + lifetimeMs });
  return `${origin}${path}?signature=${signature}`;
}

/** An address to which the caller may send one file. Without its query it names the file from then on. */
export function uploadAddress(context: Context): string {
  const path = `/storage/${crypto.randomUUID()}`;
  storageOf(context.store).uploaders.set(path, context.login.id);
  return signedAddress(context, "PUT", path);
}

/** Puts a file there that nobody had to upload, and gives its path. */
export function keepFile(store: Store, name: string, file: { content: BodyInit; type: string }): string {
  const path = `/storage/${encodeURIComponent(name)}`;
  storageOf(store).files.set(path, { ...file, disposition: `attachment; filename="${name}"` });
  return path;
}

/** The path of a file that the caller has uploaded, for entities to hold. Refuses any other address. */
export function uploadedFile({ store, login }: Context, address: string): string {
  const path = URL.parse(address)?.pathname ?? "";
  const { files, uploaders } = storageOf(store);
  if (uploaders.get(path) !== login.id || !files.has(path)) {
    throw new GraphQLError("Validation Error: this address names no file of yours");
  }
  return path;
}

/** The address under which an answer tells of a file; it works for a quarter of an hour. */
export const readAddress = (context: Pick<Context, "store" | "origin">, path: string): string =>
  signedAddress(context, "GET", path);

/** What a file's upload told of it. */
export function describeFile(store: Store, path: string): { name: string; type: string } {
  const { disposition, type } = storageOf(store).files.get(path)!;
  return { name: decodeURIComponent(/filename="(.*)"/.exec(disposition)?.[1] ?? ""), type };
}

/** Whether the request's signature allows what it asks for; each reason to refuse looks the same from outside. */
function isAllowed({ method, url }: Request, store: Store): boolean {
  const { pathname, searchParams } = new URL(url);
  const permit = storageOf(store).permits.get(searchParams.get("signature") ?? "");
  return permit !== undefined && permit.target === `${method} ${pathname}` && permit.expires > Date.now();
}

const refusal = () =>
  new Response("<Error>AccessDenied</Error>", { status: 403, headers: { "content-type": "text/xml" } });

export const routes: Routes = {
  async "PUT /storage/*"(request, store) {
    const content = await request.arrayBuffer();
    if (!isAllowed(request, store) || content.byteLength > largestFile) return refusal();
    storageOf(store).files.set(new URL(request.url).pathname, {
      content,
      type: request.headers.get("content-type") ?? "application/octet-stream",
      disposition: request.headers.get("content-disposition") ?? "attachment",
    });
    return new Response(null, { status: 200 });
  },

  "GET /storage/*"(request, store) {
    const file = storageOf(store).files.get(new URL(request.url).pathname);
    if (!file || !isAllowed(request, store)) return refusal();
    return new Response(file.content, {
      headers: {
        "content-type": file.type,
        "content-disposition": file.disposition,
        // It shares the app's origin here, and anybody may have uploaded a page.
        "content-security-policy": "sandbox; default-src 'none'",
        "x-content-type-options": "nosniff",
      },
    });
  },
};
