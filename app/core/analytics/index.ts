/** The events that product analytics hears of. */

export {
  TrackBudgetEvent,
  TrackCardEvents,
  TrackReimbursementEvents,
  TrackSendRequestEvents,
  TrackStatementEvents,
  TrackTransactionEvents,
} from "./events";
