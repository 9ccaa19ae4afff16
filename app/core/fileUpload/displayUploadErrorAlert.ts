import { CorvenaAlert } from "../alertDialog/CorvenaAlert";
import { pickerErrorCode } from "../filePicker/PhotoPickerErrorCode";
import { displayErrorAlert } from "../filePicker/pickerAlerts";
import { RequestError } from "../graphql/RequestError";
import { unanswered } from "../graphql/unanswered";

/** Whatever the user picked the file in needs this long to close. */
const closingTime = 300;

/** Whether the file is stored, and nobody knows whether it is where it belongs. */
export const mayHaveArrived = (error: unknown): boolean => error instanceof RequestError && error.isUnanswered;

/** Tells why an upload failed, for the error with which the upload flow rejected. */
export function displayUploadErrorAlert(error: unknown): void {
  setTimeout(() => {
    const code = pickerErrorCode(error);
    if (code) displayErrorAlert(code, (error as Error).message);
    else if (mayHaveArrived(error)) CorvenaAlert(unanswered.title, unanswered.message);
    else CorvenaAlert("Oh no", "Looks like we had some trouble uploading your file.");
  }, closingTime);
}
