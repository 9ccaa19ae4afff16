/*
 * Shows the merchant name of a rule and whether a purchase's name has to contain it or equal it.
 * It keeps no state: both values come from the parent and changes go back through the callbacks.
 * For a stored rule the caption differs and the name can't be typed over.
 */
import { StyleSheet, View } from "react-native";
import { MerchantOperation } from "~/app/core/schemaEnums";
import { SegmentedControl, Text, TextInputField, useTheme } from "~/lumbrel/src";

/**
 * The order matters, as the control works with an index: CONTAINS gives 0 and EQUALS gives 1. An
 * operation that isn't listed would give -1.
 */
const segments = [
  { id: "contains", label: "Contains", value: MerchantOperation.CONTAINS },
  { id: "equals", label: "Equals", value: MerchantOperation.EQUALS },
] as const;

type MerchantRuleOperationProps = {
  /** The name of a stored rule stays. */
  isEdit?: boolean;
  merchantName: string;
  /** Another rule has the name. */
  isTaken?: boolean;
  operation: MerchantOperation;
  /**
   * Called for a stored rule too, since isEdit locks just the name. The parent decides whether the
   * change counts.
   */
  onChangeOperation(operation: MerchantOperation): void;
  /**
   * Can be left out with isEdit, where the field isn't editable.
   */
  onChangeMerchantName?(name: string): void;
};

/** Which purchases a rule is for. */
export function MerchantRuleOperation({
  isEdit,
  merchantName,
  isTaken,
  operation,
  ...props
}: MerchantRuleOperationProps) {
  // The theme is needed for the danger colour of the separator, which shows when the name is
  // taken.
  const { colors } = useTheme();
  return (
    <View>
      {isEdit ? (
        <Text.SectionHeader style={styles.caption}>Merchant Name</Text.SectionHeader>
      ) : (
        <Text.BodySmallEmphasis style={styles.caption}>If merchant name</Text.BodySmallEmphasis>
      )}
      <View style={styles.control}>
        <SegmentedControl
          segments={segments}
          selectedSegment={segments.findIndex(({ value }) => value === operation)}
          onSegmentChange={({ value }) => props.onChangeOperation(value as MerchantOperation)}
          testID="merchant rule operation slider"
        />
      </View>
      <TextInputField.Standard
        label="Merchant name"
        placeholder="(Enter merchant name)"
        value={merchantName}
        editable={!isEdit}
        hideSeparator={!isTaken}
        separatorColor={isTaken ? colors.danger : undefined}
        onChangeText={props.onChangeMerchantName}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 8 },
  control: { paddingBottom: 8 },
});
