import { type PropsWithChildren, type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { LoadingContext, MultiSelectProvider, useLoading, useMultiSelect } from "~/app/core/screenHooks";
import { LoadingIndicator } from "~/lumbrel/src";

type CardScreenProps = PropsWithChildren<{
  /** Whose purchases are listed. */
  cardId?: string;
  title?: string;
  isModal?: boolean;
  menu?: ReactNode;
}>;

/** The frame of a screen about cards. While a card changes, it takes no other press. */
export function CardScreen({ cardId, title, isModal, menu, children }: CardScreenProps) {
  const { goBack } = useCoreNavigation();
  const loading = useLoading();
  const multiSelect = useMultiSelect();
  const { setMultiSelect } = multiSelect;
  // What was selected of one card's purchases is nothing to the next one.
  useEffect(() => () => setMultiSelect(false), [cardId, setMultiSelect]);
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
