/*
 * Checks which source `FilePicker.getFile` turns to for a row of the sheet. The four sources are
 * spies that resolve to a file named after the method, and the sheet isn't drawn: its parameters
 * are caught, and the test calls `onChange` itself.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { catchOpenedScreens } from "../testing/catchOpenedScreens";
import { FilePicker, type FilePickerSheetParams, FilePickerType } from "./FilePicker";
import type { PickerFile } from "./PickerFile";

const sources = ["openCamera", "pickPhoto", "pickDocument", "openOCRScanner"] as const;

beforeEach(() => {
  for (const source of sources) {
    vi.spyOn(FilePicker, source).mockResolvedValue({ name: source } as PickerFile);
  }
});

afterEach(() => vi.restoreAllMocks());

// `FILES` stands here twice because "images only" turns it from documents to photos. `getFile`
// looks for `CAMERA` first, so that row keeps the camera either way.
test.each([
  [FilePickerType.CAMERA, false, "openCamera"],
  [FilePickerType.CAMERA, true, "openCamera"],
  [FilePickerType.IMAGE, false, "pickPhoto"],
  [FilePickerType.FILES, false, "pickDocument"],
  [FilePickerType.FILES, true, "pickPhoto"],
  [FilePickerType.DOCUMENT, false, "pickDocument"],
  [FilePickerType.DOC_SCANNER, false, "openOCRScanner"],
])("row %i with images only %s gets the file by %s", async (choice, isOnlyImage, source) => {
  const opened = catchOpenedScreens();
  const file = FilePicker.getFile(isOnlyImage);
  const [[, sheet] = []] = opened;
  (sheet as FilePickerSheetParams).onChange(choice); // as a tap on this row of the sheet
  expect((await file).name).toBe(source);
});

test("without a navigation to open the sheet the caller isn't left waiting", async () => {
  await expect(FilePicker.getFile()).rejects.toThrow("Failed to open File Picker Bottom Sheet");
});
