/** The events that product analytics hears of. */

export { TrackBudgetEvent, TrackCardEvents, TrackStatementEvents, TrackTransactionEvents } from "./events";
