/*
 * Shows a receipt under a moving band while findPurchase looks for the purchase it belongs to,
 * then opens either the details of that purchase or the no-match screen. One effect runs the whole
 * course on mounting: search, result, a pause for the chips, next screen. result drives what is
 * drawn, and isAwaited tells the running effect that the user has left, so it is checked after
 * each wait before anything is shown or opened.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Document } from "~/app/core/components";
import { localPath, type PickerFile } from "~/app/core/filePicker";
import { useClient } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { LoadingIndicator, NavigationButton, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import { movingTime } from "~/platform/motion";
import { useLeaveReceipts } from "../useLeaveReceipts";
import { findPurchase } from "./findPurchase";

/** The band passes over the receipt and back in this time. Nobody is told sooner, nor has to wait longer than `patience`. */
const scanTime = 4_000;
const patience = 20_000;
const chipTime = 300;

/**
 * Resolves to undefined, so that a search that runs out of time looks the same as one that found
 * nothing.
 */
const wait = (milliseconds: number) => new Promise<undefined>((resolve) => setTimeout(resolve, milliseconds));

/** Reads a receipt, and goes on to the purchase that it belongs to. */
export function ReceiptScanScreen({ documents }: { documents: readonly PickerFile[] }) {
  const [file] = documents as [PickerFile];
  const { colors } = useTheme();
  const client = useClient();
  const { goBack } = useCoreNavigation();
  // A ref, because the effect runs on from the first render and would never see a change of state.
  const isAwaited = useRef(true);
  const stop = () => {
    isAwaited.current = false;
  };
  const leave = useLeaveReceipts(documents, goBack, stop);
  const [result, setResult] = useState<"matched" | "none">();

  useEffect(() => {
    async function scan() {
      // A failed search counts as no match, so the user still gets to the next screen.
      const purchase = findPurchase(client, localPath(file)).catch(() => undefined);
      // The result waits for the band, and for the search no longer than patience. Where
      // movingTime leaves the 4 s as they are, a purchase found after 1 s is shown at 4 s, one
      // found after 9 s at 9 s, and at 20 s the search is given up as "none".
      const [found] = await Promise.all([Promise.race([purchase, wait(patience)]), wait(movingTime(scanTime))]);
      if (!isAwaited.current) return;
      setResult(found ? "matched" : "none");
      // 900 ms at full length: the second chip starts at 300 and has arrived at 600, which leaves
      // 300 to look at both.
      if (found) await wait(movingTime(chipTime * 3));
      if (!isAwaited.current) return;
      if (found) {
        const { transactionId, companyId, extracted: ocrExtractionsObj } = found;
        openScreen("transactionOcrDetails", { transactionId, file, companyId, ocrExtractionsObj });
      } else openScreen("transactionOcrNoMatch", { file });
      goBack();
    }
    void scan();
    // Unmounting ends the course too, or a late result would still open a screen.
    return stop;
  }, []);

  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <SubPageHeader LeftComponent={<NavigationButton.Cancel onPress={leave} />} />
      <View style={styles.column}>
        <View style={[styles.frame, { backgroundColor: colors.alternateBackground, borderColor: colors.neutralSoft }]}>
          <Document fileUrl={localPath(file)} type={file.type} />
          {!result && <View style={styles.band} />}
          <View style={styles.chips}>
            <Chip label="Date" isShown={result === "matched"} delay={0} />
            <Chip label="Amount" isShown={result === "matched"} delay={chipTime} />
          </View>
        </View>
        <Status result={result} />
      </View>
    </View>
  );
}

function Chip({ label, isShown, delay }: { label: string; isShown: boolean; delay: number }) {
  // A hidden chip sits 300 to the right, where the frame's hidden overflow cuts it off. It is
  // rendered from the start because a transition needs an earlier position to move from.
  const moving = {
    transform: [{ translateX: isShown ? 0 : 300 }],
    transitionDuration: `${movingTime(chipTime)}ms`,
    transitionDelay: `${movingTime(delay)}ms`,
  };
  return (
    <View style={[styles.chip, moving]} aria-hidden={!isShown}>
      <OrvaneIcons.CheckCircle size={20} fill="white" />
      <StyledText.BodyMedium color="white">{label}</StyledText.BodyMedium>
    </View>
  );
}

function Status({ result }: { result?: "matched" | "none" }) {
  const { colors } = useTheme();
  const states = {
    matched: { icon: <OrvaneIcons.CheckCircle size={30} fill={colors.success} />, text: "Matched to a transaction" },
    none: { icon: <OrvaneIcons.Close size={30} fill={colors.danger} />, text: "No match found" },
    scanning: { icon: <LoadingIndicator size={30} />, text: "Matching to a transaction" },
  };
  const { icon, text } = states[result ?? "scanning"];
  return (
    <View style={styles.status} accessibilityLiveRegion="polite">
      <View style={styles.icon}>{icon}</View>
      <StyledText.BodyMedium>{text}</StyledText.BodyMedium>
    </View>
  );
}

/**
 * The band takes half of scanTime each way, 2 s up and 2 s down, and goes on like that until there
 * is a result.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { width: "91.2%", alignSelf: "center", marginTop: 16 },
  frame: { aspectRatio: 3 / 4, borderWidth: 1, borderRadius: 8, overflow: "hidden" },
  // A bright line, and a tint over what it has passed.
  band: {
    ...StyleSheet.absoluteFill,
    backgroundImage: "linear-gradient(#7ED6A7, #7ED6A7 0.8%, rgba(126, 214, 167, 0.3) 8%)",
    animationKeyframes: { from: { transform: "translateY(100%)" }, to: { transform: "translateY(0%)" } },
    animationDuration: `${scanTime / 2}ms`,
    animationDirection: "alternate",
    animationIterationCount: "infinite",
    animationTimingFunction: "ease-in-out",
  },
  chips: { position: "absolute", right: 0, top: "45%", alignItems: "flex-end", gap: 10 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: 25,
    paddingHorizontal: 8,
    borderTopLeftRadius: 12.5,
    borderBottomLeftRadius: 12.5,
    backgroundColor: "#006736",
    transitionProperty: "transform",
  },
  status: { flexDirection: "row", alignItems: "center", gap: 15, marginTop: 40 },
  icon: { width: 30, height: 30, alignItems: "center", justifyContent: "center" },
});
