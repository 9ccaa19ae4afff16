import { PickerError } from "./pickerError";

/** Whether a press is recent enough for the browser to open a chooser; without one it stays shut, silently. */
export const mayOpenChooser = () => navigator.userActivation?.isActive ?? true;

/** Lets the person choose one file. Rejects as "canceled" when they choose none. */
export function chooseFile(options: { accept: string; capture?: "environment" }): Promise<File> {
  const input = Object.assign(document.createElement("input"), { type: "file", hidden: true, ...options });
  document.body.append(input); // some browsers forget an input outside the page while its chooser is open
  const choice = new Promise<File>((resolve, reject) => {
    if (!mayOpenChooser()) reject(new PickerError("E_FAILED_TO_SHOW_PICKER", "No press allows a chooser"));
    input.onchange = () => resolve(input.files![0]!);
    input.oncancel = () => reject(new PickerError("canceled"));
    input.click();
  });
  return choice.finally(() => input.remove());
}
