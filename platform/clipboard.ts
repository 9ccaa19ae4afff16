/** Rejects when the browser refuses, as it does when nothing was tapped. */
export async function copyToClipboard(text: string): Promise<void> {
  await navigator.clipboard.writeText(text);
}
