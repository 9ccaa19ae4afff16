const message = "Network request failed";

/** Browsers word a lost connection each in their own way, but all of them as this kind of error. */
async function named<Result>(outcome: Promise<Result>): Promise<Result> {
  try {
    return await outcome;
  } catch (cause) {
    throw cause instanceof TypeError ? new TypeError(message, { cause }) : cause;
  }
}

/**
 * `fetch`, whose failures to reach the server all have the message "Network request failed", also when the connection
 * is lost halfway through the answer.
 */
export async function request(...parameters: Parameters<typeof fetch>): Promise<Response> {
  const response = await named(fetch(...parameters));
  for (const read of ["arrayBuffer", "blob", "json", "text"] as const) {
    const readBody = response[read].bind(response);
    Object.defineProperty(response, read, { value: () => named(readBody()) });
  }
  return response;
}
