import { saveToDevice } from "./saveToDevice";

type ShareOutcome = "shared" | "saved" | "cancelled";

/**
 * Opens the system's share sheet with a file. Where there is none, or where it refuses because the press that
 * asked for it is too long ago, the file is saved to the device instead.
 */
export async function shareOut(content: Blob, name: string): Promise<ShareOutcome> {
  const files = [new File([content], name, { type: content.type })];
  if (navigator.canShare?.({ files })) {
    try {
      await navigator.share({ files });
      return "shared";
    } catch (error) {
      const reason = error instanceof DOMException ? error.name : undefined;
      if (reason === "AbortError") return "cancelled";
      if (reason !== "NotAllowedError") throw error;
    }
  }
  saveToDevice(content, name);
  return "saved";
}
