/*
 * Lists the fulfillment methods that methodsFor holds for a reward, marks the selected one and
 * reports a press. It keeps no selection of its own: the caller owns it and passes it in again as
 * selectedFulfillmentType.
 */
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { RewardRedemptionFulfillmentType, RewardRedemptionRedemptionType } from "~/generated/api";
import { ListItem, NavigationButton, StyledText } from "~/lumbrel/src";
import { methodNames, methodsFor } from "./fulfillment";

type SelectorProps = {
  /**
   * Picks the list: CASH_BACK shows ACH and CHECK, while a type without an entry in methodsFor
   * shows the header alone.
   */
  rewardType: RewardRedemptionRedemptionType;
  selectedFulfillmentType: RewardRedemptionFulfillmentType;
  onSelected(method: RewardRedemptionFulfillmentType): void;
};

/** Lets somebody choose how a reward reaches the company. */
export function RewardsFulfillmentTypeSelector({ rewardType, selectedFulfillmentType, onSelected }: SelectorProps) {
  const { goBack } = useCoreNavigation();
  return (
    <View>
      <SubPageHeader title="Fulfillment method" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />
      {rewardType === "GIFT_CARD" && (
        <StyledText.BodySmall style={styles.note}>
          You will receive an email from Tango within 10 business days to select your gift card merchant(s).
        </StyledText.BodySmall>
      )}
      {methodsFor[rewardType]?.map((method) => (
        <ListItem.Normal
          key={method}
          zero
          title={methodNames[method]}
          isSelected={method === selectedFulfillmentType}
          onPress={() => {
            // The caller gets the choice before this screen goes, and also when the method pressed
            // was already the selected one.
            onSelected(method);
            goBack();
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 24, paddingVertical: 16 } });
