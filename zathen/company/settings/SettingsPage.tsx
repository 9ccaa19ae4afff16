/*
 * Frames a settings page with a header and a scrolling body, and fetches the payment settings for
 * it. Until they are there, the body shows what usePaymentSettings gives in their place.
 */
import type { ReactNode } from "react";
import { ScrollView, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { NavigationButton, useTheme } from "~/lumbrel/src";
import { type PaymentSettings, usePaymentSettings } from "./usePaymentSettings";

/**
 * children is a function that is called only with loaded settings, so it may read them without a
 * check.
 */
type SettingsPageProps = { title: string; children(settings: PaymentSettings): ReactNode };

/** A page about how the company pays, once that is known. */
export function SettingsPage({ title, children }: SettingsPageProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { settings, instead } = usePaymentSettings();
  return (
    <View style={{ flex: 1 }}>
      <SubPageHeader title={title} LeftComponent={<NavigationButton.Back onPress={goBack} />} />
      <ScrollView
        style={{ backgroundColor: colors.alternateBackground }}
        contentContainerStyle={{ flexGrow: 1, paddingTop: 24, paddingBottom: 24 }}
      >
        {settings ? <View style={{ backgroundColor: colors.background }}>{children(settings)}</View> : instead}
      </ScrollView>
    </View>
  );
}
