/** The events that product analytics hears of. */

export { TrackBudgetEvent, TrackCardEvents, TrackTransactionEvents } from "./events";
