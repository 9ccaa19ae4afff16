/*
 * Shows the component gallery as a screen, under a header that leads back to the app. The screen
 * takes over the top safe area itself and puts the app's status bar back when it closes.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";
import { StorybookUIRoot } from "~/gallery/StorybookUIRoot";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { setStatusBar } from "~/platform/statusBar";
import { navigationRef } from "../core/navigation/navigationRef";

/** The component gallery inside the app. */
export function StorybookScreen() {
  const { colors, mode } = useTheme();
  const insets = useSafeAreaInsets();
  useEffect(() => () => setStatusBar(colors.background, mode), [colors, mode]); // the gallery may have been in the other theme
  // The header already pads by the top inset. The gallery is told 0, or the same space would be
  // added twice.
  return (
    <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>
      <StorybookUIRoot header={<Header paddingTop={insets.top} />} />
    </SafeAreaInsetsContext>
  );
}

/**
 * Gets the inset as a property, because reading it below the provider would give 0.
 */
const Header = ({ paddingTop }: { paddingTop: number }) => (
  <View style={{ paddingTop, backgroundColor: useTheme().colors.background }}>
    <SubPageHeader title="Storybook" navigationDismiss={() => navigationRef.goBack()} />
  </View>
);
