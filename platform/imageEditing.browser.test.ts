/*
 * Runs editImage in a real browser on pictures drawn for each test and checks the size and colours
 * of what comes back. A picture red on the left and blue on the right shows by its corners which
 * way it was turned and which part was kept. Results are decoded again before they are looked at,
 * so the checks hold for the encoded file and not for a canvas.
 */
import { expect, test } from "vitest";
import { editImage } from "./imageEditing";

/** A picture whose left half is red and whose right half is blue. */
async function picture(width: number, height: number) {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext("2d")!;
  context.fillStyle = "red";
  context.fillRect(0, 0, width / 2, height);
  context.fillStyle = "blue";
  context.fillRect(width / 2, 0, width / 2, height);
  return canvas.convertToBlob({ type: "image/jpeg", quality: 1 });
}

/** The same as a camera writes it that was held upright: the pixels lie, and the metadata says to turn them clockwise. */
async function heldUpright(image: Blob) {
  // The two lengths in here count bytes, so adding or removing one means changing them too.
  const exif = [
    ...[0xff, 0xe1, 0, 34, ...new TextEncoder().encode("Exif"), 0, 0],
    ...[0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0],
  ];
  // A JPEG begins with a two-byte marker, and the metadata segment has to follow it directly.
  return new Blob([image.slice(0, 2), new Uint8Array(exif), image.slice(2)], { type: "image/jpeg" });
}

async function look(image: Blob) {
  const bitmap = await createImageBitmap(image);
  const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext("2d")!;
  context.drawImage(bitmap, 0, 0);
  const colorAt = (x: number, y: number) => {
    // JPEG changes colours slightly, so the stronger channel decides instead of an exact value.
    const [red = 0, , blue = 0] = context.getImageData(x * bitmap.width, y * bitmap.height, 1, 1).data;
    return red > blue ? "red" : "blue";
  };
  return {
    size: [bitmap.width, bitmap.height],
    corners: [colorAt(0.1, 0.1), colorAt(0.9, 0.1), colorAt(0.1, 0.9), colorAt(0.9, 0.9)].join(" "),
  };
}

// One clockwise turn brings the red left half to the top: 2400 x 1200 becomes 1200 x 2400. The
// crop starts at y 1200 of that turned picture, hence all blue, and at 300 x 150 it is already
// below the fit of 1200, so it isn't enlarged.
test.each([
  ["reduced", {}, [1200, 600], "red blue red blue"],
  ["turned", { turns: 1 }, [600, 1200], "red red blue blue"],
  [
    "turned and cropped",
    { turns: 1, crop: { x: 0, y: 1200, width: 300, height: 150 } },
    [300, 150],
    "blue blue blue blue",
  ],
] as const)("a picture is %s", async (_, edits, size, corners) => {
  expect(await look(await editImage(await picture(2400, 1200), { fit: 1200, ...edits }))).toEqual({ size, corners });
});

// No turns are asked for, so the change from 400 x 200 to 200 x 400 can come from the metadata
// alone.
test("a camera's picture stands upright before its metadata is dropped", async () => {
  const upright = await editImage(await heldUpright(await picture(400, 200)), {});
  expect(await look(upright)).toEqual({ size: [200, 400], corners: "red red blue blue" });
});

test("a transparent picture gets a white ground, and what is no picture is refused", async () => {
  const clear = new OffscreenCanvas(4, 4);
  // Nothing is painted, so the pixels stay transparent, and convertToBlob writes a PNG by default,
  // which keeps them so.
  clear.getContext("2d");
  const bitmap = await createImageBitmap(await editImage(await clear.convertToBlob(), {}));
  const context = new OffscreenCanvas(4, 4).getContext("2d")!;
  context.drawImage(bitmap, 0, 0);
  expect([...context.getImageData(1, 1, 1, 1).data]).toEqual([255, 255, 255, 255]);
  await expect(editImage(new Blob(["no picture"]), {})).rejects.toThrow();
});
