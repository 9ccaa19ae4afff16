/** What other apps have shared into this one. */

export { ShareUtils, ShortcutType } from "./ShareUtils";
export { unfiledReceipts } from "./unfiledReceipts";
