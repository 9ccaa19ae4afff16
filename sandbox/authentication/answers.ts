const statuses = {
  invalid_credentials: 401,
  unauthenticated: 401,
  access_forbidden: 403,
  compromised_password: 403,
  unrecognized_device: 403,
  verify_device: 403,
  already_enrolled: 409,
  rate_limited: 429,
};

/** A refusal; codes that name no status of their own are the caller's mistake. */
export function refuse(code: string, title: string, more: { reset_url?: string } = {}): Response {
  const status = statuses[code as keyof typeof statuses] ?? 400;
  return Response.json({ error: { code, title, ...more } }, { status });
}

export const done = () => new Response(null, { status: 204 });

export const signInFirst = () => refuse("unauthenticated", "Please log in first");

/** The body's texts. Everything else that a caller may send is left out. */
export async function readTexts(request: Request): Promise<{ [name: string]: string | undefined }> {
  const body: unknown = await request.json().catch(() => ({}));
  return Object.fromEntries(Object.entries(body ?? {}).filter(([, value]) => typeof value === "string"));
}
