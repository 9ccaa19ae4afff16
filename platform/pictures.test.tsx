/*
 * Runs the pickers in a real browser, from the press or the live camera to the stored copy.
 * `press` renders a button, clicks it and hands on the picker's result, while `chooseInBrowser`
 * supplies the file beforehand. The copies are then read back by their path, so that type, size
 * and content are checked on what was kept and not on the original.
 */
import { Pressable, Text } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { chooseInBrowser } from "~/testing/chooseInBrowser";
import { pdfOf } from "~/testing/pdf";
import { render } from "~/testing/render";
import { pickDocument } from "./documents";
import { read } from "./files";
import { pickPicture, takePicture } from "./pictures";

const limits = { fit: 1200, quality: 0.4 };

async function sizeOf(path: string) {
  const bitmap = await createImageBitmap(await read(path));
  return [bitmap.width, bitmap.height];
}

/** A chooser opens only after a press. */
async function press<Result>(open: () => Promise<Result>) {
  // Set by the press handler, so it has a value only once the click below has run.
  let answer: Promise<Result> | undefined;
  const start = () => {
    answer = open();
    // Marks the promise as handled: a rejection that comes before the test awaits it would
    // otherwise be reported as unhandled. The caller still receives it through `answer`.
    answer.catch(() => undefined); // the test looks at it a moment later
  };
  render(
    <Pressable onPress={start}>
      <Text>Choose</Text>
    </Pressable>,
  );
  await page.getByText("Choose").click();
  return answer!;
}

afterEach(() => vi.restoreAllMocks());

test("a large picture from the library is kept small, as what it now is", async () => {
  const canvas = new OffscreenCanvas(3000, 1500);
  // Some browsers refuse to convert a canvas that has no rendering context yet.
  canvas.getContext("2d");
  const original = new File([await canvas.convertToBlob()], "Lunch at Bo's.png", { type: "image/png" });
  chooseInBrowser(original);
  const picture = await press(() => pickPicture(limits));
  expect(picture).toMatchObject({ name: "Lunch at Bo's.jpg", type: "image/jpeg" });
  expect(picture.path).toMatch(/\/Lunch%20at%20Bo's\.jpg$/);
  // The longer side decides: 3000 shrinks to 1200, a factor of 0.4, which makes 600 of the 1500.
  expect(await sizeOf(picture.path)).toEqual([1200, 600]);
});

test("a document is copied as it is", async () => {
  const original = new File([pdfOf(["Total $18.40"])], "invoice.pdf", { type: "application/pdf" });
  chooseInBrowser(original);
  const document = await press(() => pickDocument(limits));
  expect(document).toMatchObject({ name: "invoice.pdf", type: "application/pdf", size: original.size });
  expect(await (await read(document.path)).text()).toBe(await original.text());
});

// Every row holds the same HTML, so name and type may lie but the content can't be decoded. The
// last two are refused because their type is no picture; a picture of an uncommon kind would be
// kept undecoded.
test.each([
  ["a web page", pickDocument, "receipt.html", "text/html"],
  ["a web page with a picture's name", pickDocument, "receipt.jpg", "image/jpeg"],
  ["noise with a PDF's name", pickDocument, "receipt.pdf", "application/pdf"],
  ["a table, as a photo", pickPicture, "check.csv", "text/csv"],
  ["a PDF, as a photo", pickPicture, "check.pdf", "application/pdf"],
])("%s is refused", async (_, pick, name, type) => {
  chooseInBrowser(new File(["<h1>Total $18.40</h1>"], name, { type }));
  await expect(press(() => pick(limits))).rejects.toMatchObject({ code: "unreadable" });
});

test("closing the chooser is a cancellation and leaves nothing in the page", async () => {
  // A browser without a screen closes its choosers at once.
  await expect(press(() => pickDocument(limits))).rejects.toMatchObject({ code: "canceled" });
  expect(document.querySelector("input[type=file]")).toBeNull();
});

test("the live camera gives a picture and is switched off afterwards", async () => {
  // Not awaited here, since it settles only after the button below is clicked.
  const taken = takePicture(limits);
  await expect.element(page.getByRole("button", { name: "Take photo" })).toBeEnabled();
  // Fetched before the click, because the video element is gone once the picture is taken.
  const stream = document.querySelector("video")!.srcObject as MediaStream;
  await page.getByRole("button", { name: "Take photo" }).click();
  const { path } = await taken;
  expect((await sizeOf(path))[0]).toBeGreaterThan(100);
  expect(stream.active).toBe(false);
  expect(document.querySelector("dialog")).toBeNull();
});

test("Escape closes the camera without a picture", async () => {
  const taken = takePicture(limits);
  await expect.element(page.getByRole("button", { name: "Take photo" })).toBeVisible();
  // Attached before the key is pressed, so that the rejection finds a handler waiting.
  const outcome = expect(taken).rejects.toMatchObject({ code: "canceled" });
  await userEvent.keyboard("{Escape}");
  await outcome;
});
