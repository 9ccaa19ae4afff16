/*
 * Asks for the parts of a split purchase and lists them as rows. partsOf takes the parts out of
 * the connection and skips empty nodes, and SplitInfo maps them in that order. A part's place in
 * the list gives both its name and the index that its own page receives, so the two always agree.
 */
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { SplitInfoFragment } from "~/generated/api";
import { FormattedCurrency, SelectionField, StyledText, useTheme } from "~/lumbrel/src";

export const SPLIT_INFO_FRAGMENT = gql<"SplitInfoFragment">`
  fragment SplitInfoFragment on Transaction {
    id
    childTransactions(first: 100) {
      edges {
        node {
          id
          amount
          isLocked
          hasAllRequiredFieldsCompleted
        }
      }
    }
  }
`;

/** The parts of a split purchase, in their order. */
export const partsOf = (transaction: SplitInfoFragment) =>
  (transaction.childTransactions?.edges ?? []).flatMap(({ node }) => node ?? []);

/** A row for each part of a split purchase, which leads to the part's own page. */
export function SplitInfo({ transaction }: { transaction: SplitInfoFragment }) {
  const { colors, fonts, spacing } = useTheme();
  // Without parts this is an empty array, and nothing is rendered. An asterisk in the danger
  // colour marks a part with required fields still open, but not a locked one, which keeps its
  // plain name whether or not it is complete.
  return partsOf(transaction).map(
    ({ id, amount, isLocked, hasAllRequiredFieldsCompleted: isComplete }, index, parts) => {
      const name = `Split #${index + 1}`;
      return (
        <SelectionField
          key={id}
          label={
            isLocked || isComplete ? (
              name
            ) : (
              <StyledText.LabelSmall
                color={colors.danger}
                style={{ marginLeft: spacing.spacing1x }}
                testID={`split title ${index + 1}`}
              >
                {`${name}*`}
              </StyledText.LabelSmall>
            )
          }
          value={
            <FormattedCurrency
              value={amount}
              style={[fonts.fieldValueStandard, { color: isLocked ? colors.neutralSubNeutral : colors.basic }]}
              testID={`split ${index + 1} amount`}
            />
          }
          locked={!!isLocked}
          hideSeparator={index === parts.length - 1}
          hideNavArrow={!!isLocked}
          onPress={() => openScreen("transactionChildDetail", { transactionId: id, index })}
        />
      );
    },
  );
}
