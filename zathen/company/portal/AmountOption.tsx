/*
 * Draws an amount as a list row with an inset divider below.
 */
import type { ReactNode } from "react";
import { Divider, DividerVariant, FormattedCurrency, ListItem, StyledText, Text } from "~/lumbrel/src";

type AmountOptionProps = {
  title: string;
  amount: number;
  color?: string;
  /**
   * An empty string or null gives no caption element.
   */
  caption?: ReactNode;
  isSelected?: boolean;
  disabled?: boolean;
  /**
   * Spread onto the list item together with isSelected and disabled; ConfirmPayment passes none of
   * them and just shows its amounts.
   */
  onPress?(): void;
};

/** An amount under its name, to look at or to choose. */
export const AmountOption = ({ title, amount, color, caption, ...row }: AmountOptionProps) => (
  <>
    <ListItem.Large
      {...row}
      title={<StyledText.LabelSmall>{title}</StyledText.LabelSmall>}
      subtitle={
        <Text.AmountMain color={color}>
          <FormattedCurrency value={amount} />
        </Text.AmountMain>
      }
      caption={!!caption && <Text.Caption>{caption}</Text.Caption>}
    />
    <Divider variant={DividerVariant.INSET} />
  </>
);
