/*
 * Opens the crop screen through `cropPicture` and presses its buttons while the returned promise
 * is pending. The tests then look at the file or the rejection that it settles with. The source
 * has four colours, so that one pixel of the result tells which way it was turned.
 */
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { button } from "~/testing/screen";
import { copyToCaches, read } from "../files";
import { cropPicture } from "./cropPicture";

/** Four coloured quarters: red and green above, blue and white below. */
async function colouredPicture(width: number, height: number) {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext("2d")!;
  for (const [index, color] of ["red", "lime", "blue", "white"].entries()) {
    context.fillStyle = color;
    context.fillRect((index % 2) * (width / 2), Math.floor(index / 2) * (height / 2), width / 2, height / 2);
  }
  return copyToCaches(await canvas.convertToBlob(), "receipt.png");
}

async function look(path: string) {
  const bitmap = await createImageBitmap(await read(path));
  const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext("2d")!;
  context.drawImage(bitmap, 0, 0);
  // A tenth in from both sides lies well inside the first quarter. Rounding each channel to 0 or 1
  // absorbs the small colour losses of a JPEG.
  const first = [...context.getImageData(bitmap.width * 0.1, bitmap.height * 0.1, 1, 1).data];
  return { width: bitmap.width, height: bitmap.height, first: first.map((value) => Math.round(value / 255)) };
}

const options = { name: "receipt.png", shape: "free", fit: 3000 } as const;

test("a picture is turned, cropped by its corner and kept as a new file", async () => {
  const cropping = cropPicture(await colouredPicture(800, 400), options);
  await expect.element(button("Done")).toBeEnabled();
  await button("Rotate").click();
  // Turning clears the area, so this waits until the turned picture has reported a new one.
  await expect.element(button("Done")).toBeEnabled();
  const whole = document.querySelector("[data-testid=container] img, dialog img")!.getBoundingClientRect();

  const corner = page.getByTestId("crop corner").last();
  await userEvent.dragAndDrop(corner, page.getByRole("dialog"), {
    targetPosition: { x: whole.left + whole.width * 0.75, y: whole.top + whole.height * 0.75 },
  });
  await button("Done").click();

  const { path, name } = await cropping;
  expect(name).toBe("receipt.jpg");
  // Half of each side of the turned picture is left, around its middle.
  const { width, height, first } = await look(path);
  // 800 by 400 turns into 400 by 800, and half of each side is 200 by 400. Dividing by 20 forgives
  // a few pixels of the drag.
  expect([width / 20, height / 20].map(Math.round)).toEqual([10, 20]);
  // Blue: a clockwise quarter turn brings the lower left quarter to the upper left.
  expect(first).toEqual([0, 0, 1, 1]);
});

test("the circle keeps a square", async () => {
  const cropping = cropPicture(await colouredPicture(800, 400), { ...options, shape: "circle" });
  await expect.element(button("Done")).toBeEnabled();
  await button("Done").click();
  expect(await look((await cropping).path)).toMatchObject({ width: 400, height: 400 });
});

test("leaving and having no picture are told apart", async () => {
  // The expectation is attached before the click, so that the rejection finds a handler when it
  // comes.
  const left = expect(cropPicture(await colouredPicture(80, 40), options)).rejects.toMatchObject({
    code: "E_PICKER_CANCELLED",
  });
  await button("Cancel").click();
  await left;
  // Loading fails before the screen is shown, so there is no button to press here.
  await expect(cropPicture("/caches/gone.png", options)).rejects.toMatchObject({ code: "E_CROPPER_IMAGE_NOT_FOUND" });
});
