import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import type { TagValueModel } from "./tagFieldModels";

type TagCellProps = {
  tagValue: TagValueModel;
  selected: boolean;
  /** The choice is being looked into. */
  isLoading?: boolean;
  /** The one that somebody's new purchases begin with. */
  isDefault?: boolean;
};

/** One of the values that a custom field can have. */
export const TagCell = ({ tagValue: { value }, selected, isLoading = false, isDefault }: TagCellProps) => (
  <ListItem.Small
    title={
      <View style={styles.title}>
        <StyledText.BodyMedium style={styles.value}>{value}</StyledText.BodyMedium>
        {isDefault && <Text.BodySmall>Default</Text.BodySmall>}
      </View>
    }
    isSelected={selected && !isLoading}
    navArrowMode={isLoading ? NavArrowMode.Loading : undefined}
  />
);

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  value: { flexShrink: 1 },
});
