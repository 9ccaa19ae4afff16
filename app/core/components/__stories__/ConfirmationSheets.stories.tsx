/*
 * Shows two confirmation sheets, each with an hour in milliseconds as its timeout.
 */
import { ConfirmationSheets } from "../ConfirmationSheets";

export default { title: "Pellion/ConfirmationSheets" };

const hour = 60 * 60_000;

export const CardRequest = () => <ConfirmationSheets.CardRequest timeout={hour} />;
export const AddressRequest = () => <ConfirmationSheets.AddressRequest timeout={hour} />;
