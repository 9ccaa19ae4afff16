/** The ways in which people write a post-office box at the beginning of a street line. */
const forms = [
  /#\d/,
  /(box|bin)[-. \\/]?\d/,
  // "PO Box 5" and "P.O. 5", also behind a house number; but neither "Hippo Blvd" nor "Shop 05".
  /(.*[^a-z])?p[. ]? ?[o0][-. \\/]? *-?(box|bin|b(?![a-z])|(#|num)?\d)/,
  /p(ost)? *(o(ff(ice)?)?)? *(box|bin|b)? *\d/,
  /p *-?\/?o? *-?box/,
  /post office (box|bin)/,
  /(box|bin|b) *(number|num|#)? *\d/,
  /(number|num|#) *\d/,
];

const poBox = new RegExp(`^ *(${forms.map(({ source }) => source).join("|")})`, "i");

/** Only some shipping methods reach a post-office box. */
export const checkIsPoBox = (street?: string | null): boolean => poBox.test(street ?? "");
