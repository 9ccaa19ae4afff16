import type { ComponentProps, ReactElement } from "react";
import { View } from "react-native";
import { FormattedCurrency, InfiniteFlatList, ListItem, StyledText, Text, ValueAlignment } from "~/lumbrel/src";
import { StatementTitleBar } from "./StatementTitleBar";
import { dayOfLine, type StatementDays } from "./statementDays";

/** What the lists of a statement are opened with. */
export type StatementLinesParameters = StatementDays & {
  /** The lists that the backend gives hold all of the company's lines of credit; a statement is of one. */
  companyProgramUuid?: string;
};

/** Whether something stands in the statement of one line of credit. */
export const isOf =
  (uuid?: string) =>
  ({ companyProgram }: { companyProgram?: { uuid: string } | null }) =>
    !uuid || !companyProgram || companyProgram.uuid === uuid;

type Line = {
  id: string;
  title: string | null | undefined;
  /** In seconds. */
  at: number | null | undefined;
  amount: number | null;
  onPress?(): void;
};

type StatementLinesProps = Partial<Omit<ComponentProps<typeof InfiniteFlatList<Line>>, "data" | "renderItem">> & {
  title: string;
  days: StatementDays;
  lines: readonly Line[];
  /** As long as the lines aren't known. */
  instead: ReactElement | undefined;
  zeroState: ReactElement;
};

/** A list of what one sum of a statement is made of. */
export const StatementLines = ({ title, days, lines, instead, zeroState, ...paging }: StatementLinesProps) => (
  <View style={{ flex: 1 }}>
    <StatementTitleBar title={title} {...days} />
    {instead ?? (
      <InfiniteFlatList
        {...paging}
        data={lines}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={zeroState}
        renderItem={({ item: { title, at, amount, onPress } }) => (
          <ListItem.Normal
            title={<StyledText.BodyMediumEmphasis numberOfLines={1}>{title}</StyledText.BodyMediumEmphasis>}
            subtitle={dayOfLine(at, days)}
            value={
              <Text.FieldValueMain>
                <FormattedCurrency value={amount} />
              </Text.FieldValueMain>
            }
            valueAlignment={ValueAlignment.Top}
            onPress={onPress}
          />
        )}
      />
    )}
  </View>
);
