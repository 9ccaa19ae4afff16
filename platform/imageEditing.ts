export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Edits {
  /** Quarter turns clockwise. */
  turns?: number;
  /** In pixels of the turned picture. */
  crop?: Area;
  /** The result fits into a square of this side length and is never enlarged. */
  fit?: number;
  /** 0 to 1 */
  quality?: number;
}

/**
 * Turns, crops and reduces a picture, in this order. The result is a JPEG without the metadata: what it said about the
 * camera's position is already applied, where the picture was taken is gone. Rejects what the browser can't decode.
 */
export async function editImage(image: Blob, { turns = 0, crop, fit = Infinity, quality = 0.9 }: Edits): Promise<Blob> {
  const bitmap = await createImageBitmap(image, { imageOrientation: "from-image" });
  try {
    const lies = turns % 2 !== 0;
    const turned = lies ? { width: bitmap.height, height: bitmap.width } : bitmap;
    const area = crop ?? { x: 0, y: 0, width: turned.width, height: turned.height };
    const scale = Math.min(1, fit / Math.max(area.width, area.height));

    const canvas = new OffscreenCanvas(pixels(area.width * scale), pixels(area.height * scale));
    const context = canvas.getContext("2d")!;
    context.fillStyle = "white"; // JPEG has no transparency
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.imageSmoothingQuality = "high";
    context.scale(scale, scale);
    context.translate(turned.width / 2 - area.x, turned.height / 2 - area.y);
    context.rotate((turns * Math.PI) / 2);
    context.drawImage(bitmap, -bitmap.width / 2, -bitmap.height / 2);
    return await canvas.convertToBlob({ type: "image/jpeg", quality });
  } finally {
    bitmap.close();
  }
}

/** An edited picture as a file; the name it had ends like what it now is. */
export const jpegFile = (picture: Blob, name: string): File =>
  new File([picture], `${name.replace(/\.[^.]*$/, "")}.jpg`, { type: "image/jpeg" });

const pixels = (length: number) => Math.max(1, Math.round(length));
