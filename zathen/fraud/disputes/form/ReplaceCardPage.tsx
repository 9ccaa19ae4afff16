/*
 * Collects the settings for a new card and hands them on when Next is pressed. The two replacement
 * forms come from the fraud boundary, and the card decides which one is drawn. They report each
 * change together with whether it is valid; this page turns that into a `Replacement`, or into
 * undefined, which locks Next.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CardReorderType } from "~/app/core/appEnums";
import type { DisputeData } from "~/app/core/transactions";
import type { CreateCardInput, CreateVirtualCardForBudgetInput } from "~/generated/api";
import { FooterButton, FooterButtonType, StyledText } from "~/lumbrel/src";
import { useFraudBoundary, type VirtualCardReport } from "../boundary";
import { cardRights } from "../cardRights";
import type { Replacement } from "./useSubmitDispute";

/** The card as the form would make it; undefined as long as it can't. */
function virtualCardOf({ cardInput, isBudgetCard, isFormValid }: VirtualCardReport): Replacement | undefined {
  // A report that isn't valid clears what was there before, so an earlier valid version can't be
  // handed on after a bad edit.
  if (!isFormValid || !cardInput) return undefined;
  // `isBudgetCard` doesn't narrow the type of `cardInput`, hence the casts. `kind` records which
  // of the two inputs it is for whoever reads the replacement later.
  return isBudgetCard
    ? { kind: "budget", cardInput: cardInput as CreateVirtualCardForBudgetInput }
    : { kind: "member", cardInput: cardInput as CreateCardInput };
}

/**
 * "Anna" becomes "Anna's" and "James" becomes "James'"; a capital S at the end counts too.
 */
const ownersOf = (name: string) => `${name}${/s$/i.test(name) ? "'" : "'s"}`;

type ReplaceCardPageProps = { disputeData: DisputeData; onNext(replacement: Replacement): void };

/** Asks for what the new card is to be like. Nothing is made or ordered yet. */
export function ReplaceCardPage({ disputeData, onNext }: ReplaceCardPageProps) {
  const { ReplacePhysicalCardComponent, ReplaceVirtualCardComponent } = useFraudBoundary();
  // Lives in this component, so it lasts only as long as the page stays mounted. That is why the
  // dispute form hides this page instead of removing it.
  const [replacement, setReplacement] = useState<Replacement>();
  const { isPhysical, isOwn } = cardRights(disputeData);
  const { id = "", lastFour, user } = disputeData.transaction.card ?? {};
  const current = lastFour ? `current card ending in ${lastFour}` : "current card";
  // Picks both words at once so they agree: "your" goes with "you", and a name such as "Anna's"
  // with "them".
  const [whose, whom] = isOwn ? ["your", "you"] : [ownersOf(user?.displayName ?? ""), "them"];
  // For somebody else's physical card the form starts with the holder's id and the manager type.
  // For one's own it gets an empty id and the personal type.
  return (
    <View style={styles.page}>
      <View style={styles.heading}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header" {...{ "aria-level": 2 }}>
          {isPhysical ? "Request new physical card" : "Replace the virtual card"}
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodySmall>
          {isPhysical
            ? `We'll cancel ${whose} ${current} to avoid further fraudulent activity, and send ${whom} a new one in the next few days.`
            : `We are going to want to get you a replacement card associated with this transaction as the ${current} will be canceled due to this fraudulent activity.\nUpdate replacement card settings below.`}
        </StyledText.BodySmall>
      </View>
      <View style={styles.page}>
        {isPhysical ? (
          <ReplacePhysicalCardComponent
            isDispute
            isFraud
            preselectedPersonId={isOwn ? "" : (user?.id ?? "")}
            type={isOwn ? CardReorderType.PERSONAL : CardReorderType.MANAGER}
            onUpdateCardInput={(cardInput, isFormValid) =>
              setReplacement(isFormValid ? { kind: "physical", cardInput } : undefined)
            }
          />
        ) : (
          <ReplaceVirtualCardComponent
            isDispute
            cardToCloneId={id}
            onUpdateCardInput={(report) => setReplacement(virtualCardOf(report))}
          />
        )}
      </View>
      <FooterButton
        type={FooterButtonType.ACTION}
        label="Next"
        disabled={!replacement}
        onPress={() => replacement && onNext(replacement)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, heading: { gap: 8, padding: 24, paddingBottom: 12 } });
