import { leaveLaunchAddress } from "~/platform/address";
import { APM } from "../core/APM";
import { CompanySwitcher } from "../core/companySwitcher/CompanySwitcher";
import { tabsAreThere } from "../core/navigation/openScreen";
import { loggedInUser } from "../user/loggedInUser";
import { linkedScreens } from "./linkedScreens";

/** Whether the app is being loaded anew for the company that the link is about. */
async function changeCompany({ searchParams }: URL): Promise<boolean> {
  const companyId = searchParams.get("companyId");
  const current = loggedInUser.get()?.company?.id;
  if (!companyId || !current || companyId === current) return false;
  try {
    await CompanySwitcher.switchCompanies({ companyId });
    return true;
  } catch (error) {
    void APM.log.error("Error when handling dynamic link during company switch", { error });
    return false;
  }
}

/**
 * Opens the screen that a link names; one that names none leaves everything as it is. Returns what is left to do of the
 * link when the app has been loaded anew.
 */
export async function openLink(link: URL): Promise<string | undefined> {
  const openScreen = linkedScreens[link.pathname];
  if (!openScreen) return;
  if (await changeCompany(link)) {
    link.searchParams.delete("companyId");
    return link.href;
  }
  await import("../navigation/features"); // which bring these screens, and may still be on their way
  await tabsAreThere();
  openScreen((name) => link.searchParams.get(name) ?? "");
  leaveLaunchAddress();
}
