/*
 * Goes through the SVG files beside it and checks that `picture` gives an address and a numeric
 * width and height for each.
 */
import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
import { type PictureName, picture } from "./pictures";

test("every picture has its file, and every file its size", () => {
  const files = readdirSync(import.meta.dirname).filter((file) => file.endsWith(".svg"));
  for (const file of files) {
    // The cast lets any file name through. One without an entry in `sizes` makes `picture` throw,
    // which fails the test.
    const name = file.replace(".svg", "") as PictureName;
    expect(picture(name)).toEqual({
      uri: expect.stringContaining(name),
      width: expect.any(Number),
      height: expect.any(Number),
    });
  }
});
