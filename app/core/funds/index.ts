/** Sending funds and asking for them. */

export { useSendRequestFunds } from "./useSendRequestFunds";
