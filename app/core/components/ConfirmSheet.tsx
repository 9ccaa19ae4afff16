import { type PropsWithChildren, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ButtonType, FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

type ConfirmSheetProps = PropsWithChildren<{
  title: string;
  text?: string;
  answer: string;
  isDangerous?: boolean;
  onConfirm(): void;
}>;

/** Asks before something that matters. What its button is for begins when the sheet has gone, and once. */
export function ConfirmSheet({ title, text, answer, isDangerous, onConfirm, children }: ConfirmSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const close = () => sheet.current?.dismiss();
  const confirm = async () => {
    if (await close()) onConfirm();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader ignoreNotchPadding LeftComponent={<NavigationButton.Cancel onPress={() => void close()} />} />
      <ScrollView contentContainerStyle={styles.content}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">{title}</StyledText.TitleMediumEmphasis>
        {!!text && <StyledText.BodyMedium>{text}</StyledText.BodyMedium>}
        {children}
      </ScrollView>
      <FooterButton
        type={isDangerous ? ButtonType.DANGER : ButtonType.ACTION}
        label={answer}
        onPress={() => void confirm()}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 24, paddingBottom: 24, gap: 16 } });
