import { Strings } from "../../configuration/registries";

function partsOf(version: unknown): number[] {
  const parts = String(version).split(".");
  if (!parts.every((part) => /^\d+$/.test(part))) throw new Error("Invalid Semver");
  return parts.map(Number);
}

/** Negative when `a` is the lower version; one with more parts is higher than the one that it continues. */
function compare(a: number[], b: number[]): number {
  const index = a.findIndex((part, index) => part !== b[index]);
  if (index < 0) return a.length - b.length;
  return b.length > index ? a[index]! - b[index]! : 1;
}

/** Compares versions such as "4.12.0". The operator holds any of the characters "<", "=" and ">". */
export function semVerCompare(a: unknown, operator: string, b: unknown): boolean {
  const difference = compare(partsOf(a), partsOf(b));
  const outcome = difference === 0 ? "=" : difference > 0 ? ">" : "<";
  return operator.includes(outcome);
}

interface MinimumVersions {
  minCodeVersion?: string | number;
  minClientVersion?: string;
}

/** Whether this app is older than what an alert asks for. One that names no readable version asks for nothing. */
export function shouldCheckForUpdate({ minCodeVersion = "0", minClientVersion = "0" }: MinimumVersions): boolean {
  const { CLIENT_VERSION, CODE_VERSION } = Strings;
  try {
    if (semVerCompare(CLIENT_VERSION, ">", minClientVersion)) return false;
    const isSameClient = semVerCompare(CLIENT_VERSION, "=", minClientVersion);
    return !(isSameClient && Number(CODE_VERSION) >= Number(minCodeVersion));
  } catch {
    return false;
  }
}
