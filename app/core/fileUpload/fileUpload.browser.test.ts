/*
 * Runs uploads through a small flow against the test's own server, and checks what is stored,
 * reported and tracked and what the caller gets back. `TestFlow` stands in for a feature: it takes
 * its address from the constructor and reports to a shared mock, so a test can make each of these
 * steps succeed or fail. The later tests turn to picking a receipt that is to be read, and to the
 * headers that `FileUploader` sends.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import AuthStore from "~/authentication/session/AuthStore";
import { copyToCaches } from "~/platform/files";
import { type ProductAnalytics, setProductAnalytics } from "../../configuration/registries";
import { documentCache } from "../documentCache/documentCache";
import { FilePicker } from "../filePicker/FilePicker";
import type { PickerFile } from "../filePicker/PickerFile";
import { OCRExtractionHelper } from "../receiptExtraction/OCRExtractionHelper";
import { BaseUploadFlow, type UploadOptions } from "./BaseUploadFlow";
import { FileUploader } from "./FileUploader";

const track = vi.fn();
const report = vi.fn();

beforeEach(() => setProductAnalytics({ track } as Partial<ProductAnalytics>));

// The spied methods become the real ones again, and the two shared mocks lose their calls and
// answers. Otherwise a `mockResolvedValue` would reach into the next test.
afterEach(() => {
  vi.restoreAllMocks();
  track.mockReset();
  report.mockReset();
  setProductAnalytics({});
});

/** The test's own server takes a PUT to the files that it has, and refuses any other. */
const storage = new URL("/manifest.webmanifest", location.href).href;
/**
 * It has the same origin as `storage`, so the upload gets a proper answer, the 404 that a test
 * below expects.
 */
const closedStorage = new URL("/no-such-place", location.href).href;

/**
 * An `Error` in place of the address makes `generateUploadUrl` reject with it.
 */
class TestFlow extends BaseUploadFlow {
  constructor(readonly address: string | Error) {
    super();
  }
  getUploadType = () => "Test";
  generateUploadUrl = async () => {
    if (this.address instanceof Error) throw this.address;
    return this.address;
  };
  /**
   * Until a test sets an answer this gives undefined, which the flow takes as a report that names
   * no receipt.
   */
  onUploadSuccess = report;
}

/**
 * Writes a real file, since the uploader reads it by its path. `size` is the length of `%PDF`, and
 * comes back as the tracked `fileSize` of "4".
 */
async function pickedFile(name = "receipt.pdf"): Promise<PickerFile> {
  const path = await copyToCaches(new Blob(["%PDF"]), name);
  return { uri: path, fileCopyUri: path, type: "application/pdf", name, size: 4 };
}

const optionsFor = (file: PickerFile, more: Partial<UploadOptions> = {}) =>
  ({ file, progressHandler: vi.fn(), ...more }) as Partial<UploadOptions> as UploadOptions;

test("a file is stored, reported and found again on the device", async () => {
  report.mockResolvedValue({ data: { addReceiptObjects: { receipts: [{ id: "receipt" }] } } });
  const file = await pickedFile();
  const options = optionsFor(file, { isMultiEdit: true });
  // The signature is needed for sending only: the result, the report and the key of the cached
  // copy must all be without it.
  const result = await new TestFlow(`${storage}?signature=secret`).upload(options);

  expect(result).toEqual({
    uploadUrl: storage,
    fileName: "receipt.pdf",
    fileUrl: file.uri,
    file,
    receiptUploadedId: "receipt",
  });
  expect(options.progressHandler).toHaveBeenLastCalledWith(100);
  expect(report).toHaveBeenCalledWith(storage, options, "application/pdf");
  expect(JSON.parse(String(await documentCache.get(storage)))).toEqual({
    uri: file.uri,
    type: "application/pdf",
    name: "receipt.pdf",
  });
  expect(track).toHaveBeenCalledWith("document_upload", expect.objectContaining({ fileSize: "4", uploadType: "Test" }));
});

// The last column is the tracked event. Only a failure while storing has one, as the other two end
// before `uploadFile` is called.
test.each([
  ["the storage refuses the file", closedStorage, "The upload was answered with 404", "document_upload_failed"],
  ["there is no address", "", "Failed to generate upload url", undefined],
  ["the address can't be had", new Error("offline"), "offline", undefined],
])("an upload fails and isn't reported when %s", async (_, address, message, event) => {
  await expect(new TestFlow(address).upload(optionsFor(await pickedFile()))).rejects.toThrow(message);
  expect(report).not.toHaveBeenCalled();
  expect(track.mock.calls.map(([name]) => name)).toEqual(event ? [event] : []);
});

test.each([
  ["stored", storage],
  ["refused", closedStorage],
])("nobody reports or hears of a former session's file that is then %s", async (_, address) => {
  const upload = new TestFlow(address).upload(optionsFor(await pickedFile()));
  // `upload` has noted its session by now, because it does so before its first `await`. The next
  // check therefore finds another one.
  AuthStore.startSession(); // somebody logs out, or changes the company
  expect(await upload).toBeUndefined();
  expect(report).not.toHaveBeenCalled();
});

test("a file whose report failed isn't stored a second time", async () => {
  const flow = new TestFlow(storage);
  const store = vi.spyOn(FileUploader, "uploadFile");
  const options = optionsFor(await pickedFile());
  report.mockRejectedValueOnce(new Error("offline"));
  await expect(flow.upload(options)).rejects.toThrow("offline");
  // The second try must not ask for this address: the flow remembers the first one by the file's
  // path, within the same session. Only the report is repeated, and it succeeds because the mock
  // rejects just once.
  Object.assign(flow, { address: "https://files.test/another" });
  expect(await flow.upload(options)).toMatchObject({ uploadUrl: storage });
  expect(store).toHaveBeenCalledOnce();
});

test("a change of mind is no failure", async () => {
  // The file is given, so no picker opens that could be canceled. The address rejects in its
  // place, which works because `upload` puts whatever it catches to `FilePicker.isCancel`.
  const flow = new TestFlow(Object.assign(new Error(), { code: "canceled" }));
  expect(await flow.upload(optionsFor(await pickedFile()))).toBeUndefined();
});

test("a receipt to be read is picked with the scanner among the sources", async () => {
  const file = await pickedFile();
  const getFile = vi.spyOn(FilePicker, "getFile").mockResolvedValue(file);
  const read = vi.spyOn(OCRExtractionHelper, "runOCROnImage").mockReturnValue();
  const onCancel = vi.fn();
  const flow = new TestFlow(storage);
  expect(await flow.getFileForOCRFlow(onCancel)).toBe(file);
  expect(getFile).toHaveBeenCalledWith(false, false, true, onCancel);
  expect(read).toHaveBeenCalledWith(file.uri);

  getFile.mockRejectedValueOnce(Object.assign(new Error(), { code: "canceled" }));
  expect(await flow.getFileForOCRFlow(onCancel)).toBeUndefined();
  // The mocked picker never calls it, so this one call is the flow's own.
  expect(onCancel).toHaveBeenCalledOnce();
  getFile.mockRejectedValueOnce(new Error("full"));
  await expect(flow.getFileForOCRFlow(onCancel)).rejects.toThrow("full");
});

// Names are escaped as UTF-8, so `ü` becomes `%C3%BC`, and a percent sign becomes `%25`. The
// ending decides the type in either case of letters, and a name without one is sent as
// `image/jpeg`.
test.each([
  [
    'Tom "Big" Ltd – ü.PDF',
    false,
    "application/pdf",
    'attachment; filename="Tom%20%22Big%22%20Ltd%20%E2%80%93%20%C3%BC.PDF"',
  ],
  ["50% off", false, "image/jpeg", 'attachment; filename="50%25%20off"'],
  ["statement.pdf", true, "application/pdf", 'inline; filename="statement.pdf"'],
])("%s is sent with its type and its name", async (name, isBankDoc, type, disposition) => {
  const setHeader = vi.spyOn(XMLHttpRequest.prototype, "setRequestHeader");
  await FileUploader.uploadFile((await pickedFile(name)).uri, storage, vi.fn(), isBankDoc);
  // Each call is a pair of a header and its value, so the comparison also fails if a further
  // header is set.
  expect(Object.fromEntries(setHeader.mock.calls)).toEqual({
    "Content-Type": type,
    "Content-Disposition": disposition,
  });
});
