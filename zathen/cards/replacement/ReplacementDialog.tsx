/*
 * Provides the shared frame of the replacement dialogs, and a hook with the ref and close function
 * that go with it. A caller passes close to useReplacementOffer and hands the resulting offer and
 * the same ref to the frame. The frame then shows one of three states: waiting, news that a card
 * is already ordered, or the caller's own title and children.
 */
import { type PropsWithChildren, type ReactNode, type RefObject, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { ActionList, Divider, InterruptDialog, LoadingIndicator, StyledText, useTheme } from "~/lumbrel/src";
import type { InterruptDialogHandle } from "~/lumbrel/src/vessra/modals/InterruptDialog";
import type { useReplacementOffer } from "./useReplacementOffer";

/**
 * The ref must reach ReplacementDialog, or close resolves at once without dismissing anything.
 */
export function useReplacementDialog() {
  const dialog = useRef<InterruptDialogHandle>(null);
  return { dialog, close: async () => dialog.current?.dismiss() };
}

type ReplacementDialogProps = PropsWithChildren<{
  dialog: RefObject<InterruptDialogHandle | null>;
  offer: ReturnType<typeof useReplacementOffer>;
  title: string;
  image: ReactNode;
}>;

/** What the dialogs have in common that offer another card: they wait until it is known what would be sent, and where to. */
export function ReplacementDialog({ dialog, offer, title, image, children }: ReplacementDialogProps) {
  const { spacing } = useTheme();
  const { goBack } = useCoreNavigation();
  // An order under way hides the offer again, so its buttons can't be pressed a second time.
  const isWaiting = offer.isLoading || offer.isOrdering;
  // Used while waiting. It just closes the dialog, whereas the offer's own Dismiss may also
  // discard the old card.
  const dismiss = { label: "Dismiss", isNeutral: true, onPress: () => void dialog.current?.dismiss() };
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title={isWaiting ? undefined : (offer.news?.title ?? title)}
      image={!isWaiting && image}
      actions={
        <View style={{ marginTop: spacing.spacing4x }}>
          <Divider />
          <ActionList actions={isWaiting ? [dismiss] : offer.actions} />
        </View>
      }
    >
      {isWaiting ? (
        <View style={styles.waiting}>{offer.instead ?? <LoadingIndicator size="large" />}</View>
      ) : (
        <View style={styles.text}>
          {offer.news ? <StyledText.BodyMedium style={styles.news}>{offer.news.text}</StyledText.BodyMedium> : children}
        </View>
      )}
    </InterruptDialog>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 240 },
  text: { gap: 16, alignItems: "center", paddingTop: 16, paddingHorizontal: 24 },
  news: { textAlign: "center" },
});
