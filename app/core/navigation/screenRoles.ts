/**
 * What a screen is for, which decides what becomes of it when nobody knows whether a change was made that it has asked
 * for. A page shows what is true, and stays. A form was opened for this change, and a sheet asks something for the screen
 * that it lies on: these close, lest the same is sent twice.
 */
export type Role = "page" | "form" | "sheet";

const roles = new Map<string, Role>();

/** The first word counts: what a route says of itself, then its place in the tabs. */
export function giveRole(role: Role, routes: readonly { name: string }[]): void {
  for (const { name } of routes) if (!roles.has(name)) roles.set(name, role);
}

export const roleOf = (name: string): Role => roles.get(name) ?? "form";
