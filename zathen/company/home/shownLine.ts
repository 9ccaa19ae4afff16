import { observable } from "~/platform/observable";

/** Stands for all lines together. */
export const combined = "combined";

/** The line of credit that the home page shows, by its uuid: the one that somebody chose, or went to pay for. */
export const shownLine = observable<string>("");
