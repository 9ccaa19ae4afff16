/**
 * Whether a start page begins this version's scripts. While a release is being copied to the server, its earlier page may
 * come with the new files; the scripts that it asks for are gone soon after.
 */
export const isOfVersion = (page: string, files: readonly string[]): boolean =>
  (page.match(/\/assets\/[^"'\s>]+\.js/g) ?? []).every((script) => files.includes(script));
