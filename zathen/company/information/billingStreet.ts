/** How street lines begin that name a post-office box, to which bills can't be sent. */
const poBox = /^(?:p\.?\s*o\.?|pob|post(?:al)?\s+(?:office|box|bin)|post|bin|box)\s*(?:box|bin|b\.?.|\d)?\b/i;

/** What is wrong with the street line of a billing address. */
export function validateBillingAddressLine(line: string | null | undefined): string | undefined {
  if (!line) return "Street address is required";
  return poBox.test(line) ? "PO boxes are not allowed" : undefined;
}
