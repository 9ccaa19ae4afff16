import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { formatUsCurrency, StyledText, Tag, useTheme } from "~/lumbrel/src";
import { type BankAccount, markOf, numberBelowTitle } from "./bankAccount";

/** What stands under an account's name: its number, what is on it, and what matters most about it. */
export function AccountSubtitle({ account, balance }: { account: BankAccount; balance?: number }) {
  const { colors } = useTheme();
  const mark = markOf(account);
  const Mark = mark && Tag[mark.kind];
  const texts = [numberBelowTitle(account), balance !== undefined && formatUsCurrency(balance)].filter(Boolean);
  const parts = texts.map((text) => (
    <StyledText.BodySmall key={String(text)} color={colors.basicSoft}>
      {text}
    </StyledText.BodySmall>
  ));
  if (Mark) parts.push(<Mark key="mark" text={mark.text} />);
  return (
    <View style={styles.line}>
      {parts.map((part, index) => (
        <Fragment key={part.key}>
          {index > 0 && <StyledText.BodySmall color={colors.basicSoft}>{"  |  "}</StyledText.BodySmall>}
          {part}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", rowGap: 4 } });
