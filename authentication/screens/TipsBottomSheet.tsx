import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { BottomSheet, type BottomSheetProps } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { Text } from "~/lumbrel/src/vessra/text/Text";

type TipsBottomSheetProps = Pick<BottomSheetProps, "height" | "doneButton" | "onDismiss"> & {
  title: string;
  tips: { title: string; text: string }[];
};

/** Advice for choosing a secret. */
export function TipsBottomSheet({ title, tips, doneButton, ...props }: TipsBottomSheetProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  return (
    <BottomSheet {...props} ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        title={title}
        RightComponent={doneButton && <NavigationButton.Done onPress={() => void sheet.current?.dismiss()} />}
      />
      <View style={styles.tips}>
        {tips.map((tip) => (
          <View key={tip.title} style={styles.tip}>
            <Text.BodyEmphasis>{tip.title}</Text.BodyEmphasis>
            <Text.BodyStandard>{tip.text}</Text.BodyStandard>
          </View>
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  tips: { paddingTop: 8, paddingBottom: 32, paddingHorizontal: 24, gap: 20 },
  tip: { gap: 4 },
});
