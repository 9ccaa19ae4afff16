/** Long enough for the slowest browser to have begun reading the file. */
const releaseAfter = 60_000;

/** Puts a file where the browser keeps downloads; it asks the person, where they have told it to. */
export function saveToDevice(content: Blob, name: string): void {
  const link = document.createElement("a");
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), releaseAfter);
}
