/** The events that product analytics hears of. */

export {
  TrackBudgetEvent,
  TrackCardEvents,
  TrackReimbursementEvents,
  TrackStatementEvents,
  TrackTransactionEvents,
} from "./events";
