/*
 * Gives the sheets about cancelling a card one common frame, and words the message with which
 * support can be asked to do it instead. The frame puts a title and the caller's content above a
 * list of actions, and only the content scrolls, so the actions stay in reach on a small screen.
 */
import type { PropsWithChildren, Ref } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { useCoreNavigation } from "~/app/core/navigation";
import type { DisputeData } from "~/app/core/transactions";
import { ActionList, BottomSheet, Divider, type OverlayHandle, type SheetAction, StyledText } from "~/lumbrel/src";
import { cardRights } from "../cardRights";

type CancellationSheetProps = PropsWithChildren<{
  title: string;
  actions: SheetAction[];
  /**
   * Belongs to the caller, who closes the sheet with it before going on to the next step.
   */
  ref: Ref<OverlayHandle>;
}>;

/** What the sheets have in common that see to a card before a dispute begins. */
export function CancellationSheet({ title, actions, children, ref }: CancellationSheetProps) {
  const { goBack } = useCoreNavigation();
  return (
    <BottomSheet ref={ref} navigationDismiss={goBack} edges={["bottom"]}>
      <ScrollView>
        <View style={styles.content}>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">{title}</StyledText.TitleMediumEmphasis>
          {children}
        </View>
      </ScrollView>
      <Divider />
      <ActionList actions={actions} />
    </BottomSheet>
  );
}

/** What support is asked for when the app can't do it. */
export function supportMessage(disputeData: DisputeData, cardName = customText.cardProgramName): string {
  // A physical card has to be sent somewhere, so its message ends with a colon for the address to
  // follow. A virtual one ends as a full sentence.
  const { isPhysical } = cardRights(disputeData);
  const [kind, verb, wish] = isPhysical
    ? ["physical", "order", "send a new card to the following address:"]
    : ["virtual", "create", "create a new virtual card."];
  // Joined without a separator: the second and third parts bring their own leading space. Without
  // a card the number is left empty.
  return [
    `I experienced fraud on my ${kind} ${cardName}, ending in ${disputeData.transaction.card?.lastFour ?? ""}`,
    ` and need to cancel and ${verb} a new one. However, there was an error when I tried to cancel it.`,
    ` Please help me cancel the card and then ${wish}`,
  ].join("");
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 24 } });
