/**
 * The nine digits as ddd-dd-dddd, each dash as soon as the group before it is complete. Right after one character was
 * erased the text stays as it is: a dash that came back at once could never be erased.
 */
export function writeSocialSecurityNumber(typed: string, before: string): string {
  const isErased = [...before].some((_, at) => typed === before.slice(0, at) + before.slice(at + 1));
  if (isErased) return typed;
  const digits = typed.replace(/\D/g, "").slice(0, 9);
  return digits.replace(/^(\d{3})/, "$1-").replace(/^(\d{3}-\d{2})/, "$1-");
}
