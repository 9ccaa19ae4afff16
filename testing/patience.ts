/**
 * How long a test waits for one thing to appear, in milliseconds. A busy machine needs that long for a file's first
 * screen, whose modules still load; whoever works alone waits so long only for what never comes.
 */
export const patience = 25_000;
