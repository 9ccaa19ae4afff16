import type { PropsWithChildren, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/components";
import { LoadingContext, MultiSelectProvider, useLoading, useMultiSelect } from "~/app/core/hooks";
import { useCoreNavigation } from "~/app/core/navigation";
import { LoadingIndicator } from "~/lumbrel/src";

type CardScreenProps = PropsWithChildren<{ title?: string; isModal?: boolean; menu: ReactNode }>;

/** The frame of a screen about cards. While a card changes, it takes no other press. */
export function CardScreen({ title, isModal, menu, children }: CardScreenProps) {
  const { goBack } = useCoreNavigation();
  const loading = useLoading();
  const multiSelect = useMultiSelect();
  return (
    <LoadingContext value={loading}>
      <SubPageHeader title={title} modal={isModal} navigationDismiss={goBack} RightComponent={menu} />
      <MultiSelectProvider value={multiSelect}>
        <View style={styles.content} inert={loading.isLoading}>
          {children}
        </View>
      </MultiSelectProvider>
      {loading.isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingIndicator size="large" />
        </View>
      )}
    </LoadingContext>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
