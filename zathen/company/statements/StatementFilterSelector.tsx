/*
 * Shows the kinds of statements as a list with the current one marked. A press reports the chosen
 * kind to the callback received as a parameter and closes the screen; the choice itself is kept by
 * whoever opened it.
 */
import { ScrollView, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import type { StatementType } from "~/generated/api";
import { Divider, ListItem, StyledText } from "~/lumbrel/src";
import { typeNames } from "./statementTypes";

type StatementFilterSelectorProps = {
  statementFilters: readonly StatementType[];
  /**
   * Without a current kind no row is marked as selected.
   */
  selectedStatementFilter?: StatementType;
  onSelectedStatementFilter(filter: StatementType): void;
};

/** Lets somebody choose which kind of statements they see. */
export function StatementFilterSelector({
  statementFilters,
  selectedStatementFilter,
  onSelectedStatementFilter,
}: StatementFilterSelectorProps) {
  const { goBack } = useCoreNavigation();
  return (
    <View style={{ flex: 1 }}>
      <SubPageHeader title="View by" navigationDismiss={goBack} />
      <ScrollView>
        {statementFilters.map((filter) => (
          <View key={filter}>
            <ListItem.Normal
              title={<StyledText.BodyMediumEmphasis>{typeNames[filter]}</StyledText.BodyMediumEmphasis>}
              isSelected={filter === selectedStatementFilter}
              onPress={() => {
                // The choice is reported before the screen closes, and there is no separate step
                // to confirm it. Pressing the row already selected reports the same kind again.
                onSelectedStatementFilter(filter);
                goBack();
              }}
            />
            <Divider />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
