/*
 * Frames the day selectors with a title, notes and a Save button, and leaves the choosing to its
 * children. Save changes nothing yet: it opens the confirming sheet with the cycle as it stands.
 */
import type { PropsWithChildren } from "react";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton, StyledText } from "~/lumbrel/src";
import type { NewBillingCycle } from "./ConfirmBillingCycleChangeBottomSheet";

/**
 * The notes also serve as React keys, so no two of them may be the same.
 */
type BillingDayScreenProps = PropsWithChildren<{ title: string; notes: string[]; cycle: NewBillingCycle }>;

/** The second step to another billing cycle: on which day. Saving asks once more, and ends the flow. */
export function BillingDayScreen({ title, notes, cycle, children }: BillingDayScreenProps) {
  const { goBack, closeFlow } = useCoreNavigation();
  // closeFlow goes along as onChanged, so it is called only after a successful change and not
  // after a cancel.
  const save = () => openScreen("ConfirmBillingCycleChangeBottomSheet", { ...cycle, onChanged: closeFlow });
  return (
    <FormScreen
      header={
        <SubPageHeader
          title={title}
          LeftComponent={<NavigationButton.Back onPress={goBack} />}
          RightComponent={<NavigationButton.Save onPress={save} />}
        />
      }
    >
      {notes.map((note) => (
        <StyledText.BodySmall key={note} style={{ paddingHorizontal: 24, paddingVertical: 8 }}>
          {note}
        </StyledText.BodySmall>
      ))}
      {children}
    </FormScreen>
  );
}
