import { vi } from "vitest";

/** Stands for a person in the browser's own file chooser, which no test can reach. Lasts until mocks are restored. */
export function chooseInBrowser(file: File): void {
  vi.spyOn(HTMLInputElement.prototype, "click").mockImplementation(function (this: HTMLInputElement) {
    const chosen = new DataTransfer();
    chosen.items.add(file);
    this.files = chosen.files;
    this.dispatchEvent(new Event("change"));
  });
}
