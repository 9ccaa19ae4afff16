/*
 * Builds one line of text parts and an optional tag, with the first part bare and each later one
 * wrapped in NextPart.
 */
import { StyleSheet, View } from "react-native";
import { formatUsCurrency, NextPart, partsLine, StyledText, Tag, useTheme } from "~/lumbrel/src";
import { type BankAccount, markOf, numberBelowTitle } from "./bankAccount";

/** What stands under an account's name: its number, what is on it, and what matters most about it. */
export function AccountSubtitle({ account, balance }: { account: BankAccount; balance?: number }) {
  const { colors } = useTheme();
  const mark = markOf(account);
  const Mark = mark && Tag[mark.kind];
  // The balance is compared with undefined, so an account holding 0 still shows its amount; the
  // filter then drops whatever is empty or false.
  const texts = [numberBelowTitle(account), balance !== undefined && formatUsCurrency(balance)].filter(Boolean);
  const parts = texts.map((text) => (
    <StyledText.BodySmall key={String(text)} color={colors.basicSoft}>
      {text}
    </StyledText.BodySmall>
  ));
  // Added last, so the mark ends the line, or opens it when there are no texts.
  if (Mark) parts.push(<Mark key="mark" text={mark.text} />);
  return (
    <View style={[partsLine, styles.line]}>
      {parts.map((part, index) =>
        index === 0 ? (
          part
        ) : (
          <NextPart key={part.key} color={colors.basicSoft}>
            {part}
          </NextPart>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ line: { rowGap: 4 } });
