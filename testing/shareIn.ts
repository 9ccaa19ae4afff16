import { vi } from "vitest";
import { receive, sharePath } from "~/platform/serviceWorker/sharedInbox";
import { receiveSharedFiles } from "~/platform/sharedArrival";

/** Opens the page as somebody does who shares files with the installed app, or as a website that sends the same form. */
export async function shareIn(files: File[], { isInstalled = true } = {}): Promise<void> {
  const body = new FormData();
  for (const file of files) body.append("files", file);
  const { headers } = await receive(new Request(sharePath, { method: "POST", body }));
  const before = location.href;
  history.replaceState(history.state, "", headers.get("location"));
  const matchMedia = vi.spyOn(window, "matchMedia").mockReturnValue({ matches: !isInstalled } as MediaQueryList);
  await receiveSharedFiles();
  matchMedia.mockRestore();
  history.replaceState(history.state, "", before);
}
