import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { navigationRef } from "../navigation/navigationRef";
import { FilePicker, FilePickerType } from "./FilePicker";
import type { PickerFile } from "./PickerFile";

const sources = ["openCamera", "pickPhoto", "pickDocument", "openOCRScanner"] as const;

beforeEach(() => {
  for (const source of sources) {
    vi.spyOn(FilePicker, source).mockResolvedValue({ name: source } as PickerFile);
  }
});

afterEach(() => vi.restoreAllMocks());

/** The user taps this row of the sheet. */
function choose(choice: FilePickerType) {
  vi.spyOn(navigationRef, "isReady").mockReturnValue(true);
  vi.spyOn(navigationRef, "navigate").mockImplementation((...[, params]: unknown[]) =>
    (params as { onChange(choice: FilePickerType): void }).onChange(choice),
  );
}

test.each([
  [FilePickerType.CAMERA, false, "openCamera"],
  [FilePickerType.CAMERA, true, "openCamera"],
  [FilePickerType.IMAGE, false, "pickPhoto"],
  [FilePickerType.FILES, false, "pickDocument"],
  [FilePickerType.FILES, true, "pickPhoto"],
  [FilePickerType.DOCUMENT, false, "pickDocument"],
  [FilePickerType.DOC_SCANNER, false, "openOCRScanner"],
])("row %i with images only %s gets the file by %s", async (choice, isOnlyImage, source) => {
  choose(choice);
  expect((await FilePicker.getFile(isOnlyImage)).name).toBe(source);
});

test("without a navigation to open the sheet the caller isn't left waiting", async () => {
  await expect(FilePicker.getFile()).rejects.toThrow("Failed to open File Picker Bottom Sheet");
});
