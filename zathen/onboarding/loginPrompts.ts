import type { ApolloClient } from "@apollo/client";
import { FeatureFlagsService } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { localInvitations } from "~/app/core/records";
import type { OnLoginPromptFragment } from "~/generated/api";
import { maybeCreateFirstVirtualCard } from "./firstVirtualCard";

/** Opens something, or finds that nothing has to be asked. What has taken its time is shown as the next prompt. */
export type LoginPrompt = (askNext: (prompt: LoginPrompt) => void) => void | Promise<void>;

const residentialAddress = "rollout-mobile-residential-address-capture";

async function askForDateOfBirth() {
  const { [residentialAddress]: asksForAll } = await FeatureFlagsService.fetchFlags({ [residentialAddress]: false });
  openScreen(asksForAll ? "completeUserSetupScreen" : "dateOfBirthRequestForm");
}

/** Whoever has dismissed an invitation isn't invited again. */
async function inviteOnce(userId: string, invitation: string, open: () => void) {
  const seen = (await localInvitations.get(userId)) ?? {};
  if (seen[invitation]) return;
  await localInvitations.set(userId, { ...seen, [invitation]: Date.now() });
  open();
}

/** What somebody is asked after the sign-in, one after another: what they must accept, what is missing, and one invitation. */
export function loginPrompts(user: OnLoginPromptFragment, client: ApolloClient): LoginPrompt[] {
  const { id, termsAcceptedAt, hasDateOfBirth, useCompanyMailingAddress, smsOptIn, cardOrders, promptFlags } = user;
  const isOn = (flag: string) => promptFlags?.some(({ name, variant }) => name === flag && variant === "enabled");
  const isNew = !termsAcceptedAt;
  const prompts: [isDue: boolean | undefined, LoginPrompt][] = [
    [isNew, () => openScreen("termsAndConditions")],
    [isOn("dobPrompt") && !hasDateOfBirth, askForDateOfBirth],
    [
      isOn("addressPrompt") && useCompanyMailingAddress === null && !cardOrders?.length,
      () =>
        openScreen("addressRequestBottomSheet", {
          userId: id,
          canOrderCard: !!user.permittedActions?.cardOrderCanOrderOwnFirstPhysicalCard,
        }),
    ],
    [isOn("firstVirtualCard"), (askNext) => maybeCreateFirstVirtualCard(client, askNext)],
    [isNew, () => inviteOnce(id, "guide", () => openScreen("welcome"))],
    [!isNew && smsOptIn === null, () => inviteOnce(id, "textMessages", () => openScreen("smsOptInBottomSheet"))],
  ];
  return prompts.flatMap(([isDue, prompt]) => (isDue ? prompt : []));
}
