import { perSandbox, type Store } from "../store";

/**
 * A page can neither read nor send cookies by itself. A sandbox inside one therefore keeps them in the page's place,
 * and looks at the request's cookie mode as a browser does.
 */
const insidePage = "document" in globalThis;
const jarOf = perSandbox(() => new Map<string, string>());

export function readCookie(request: Request, store: Store, name: string): string | undefined {
  if (insidePage) return request.credentials === "omit" ? undefined : jarOf(store).get(name);
  const pairs = (request.headers.get("cookie") ?? "").split("; ").map((pair) => pair.split("="));
  return pairs.find(([key]) => key === name)?.[1];
}

/** Without a lifetime the cookie ends with the browser's session. */
export function setCookie(response: Response, store: Store, name: string, value: string, maxAge?: number): Response {
  if (insidePage) jarOf(store).set(name, value);
  const lifetime = maxAge === undefined ? "" : `; Max-Age=${maxAge}`;
  response.headers.append("set-cookie", `${name}=${value}; Path=/api/v1; HttpOnly; SameSite=Lax${lifetime}`);
  return response;
}
