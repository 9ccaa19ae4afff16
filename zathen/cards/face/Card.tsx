import { memo, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { CardLogo } from "~/app/core/cards";
import type { CardCurrentUserFragment, CardFragment } from "~/generated/api";
import { TesmerCardPattern, useTheme } from "~/lumbrel/src";
import { useWindowSize } from "~/platform/windowSize";
import { CardAllocationWrapper } from "./CardAllocationWrapper";
import { CardBottom } from "./CardBottom";
import { CardTop } from "./CardTop";
import { isPhysical, troubleOf } from "./cardState";
import { SendRequestButtons } from "./SendRequestButtons";
import { useMelting } from "./useMelting";

export type CardProps = {
  card: CardFragment;
  currentUser: CardCurrentUserFragment;
  /** A newer card of the same holder, which waits for its activation. */
  inactiveCard?: { id: string };
  /** How far the card lies from the page's edges. While the page is scrolled up, it melts into all of its width. */
  meltsInto?: number;
};

const gone = { opacity: 0 };

/** A card as one holds it: whose it is, what it can spend or why it can't, and what there is to do about that. */
export const Card = memo(function Card({ card, currentUser, inactiveCard, meltsInto = 0 }: CardProps) {
  const { colors, mode } = useTheme();
  const { width } = useWindowSize();
  // One that waits for its activation must stay in sight.
  const melts = meltsInto > 0 && troubleOf(card) !== "NOT_ACTIVATED";
  const face = useRef<View>(null);
  const top = useMelting(face, melts, gone);
  const logo = useMelting(face, melts, gone);
  const rim = useMelting(face, melts, gone);
  const outline = useMelting(face, melts, gone);
  const lower = useMelting(face, melts, { marginLeft: `-${meltsInto}px`, marginRight: `-${meltsInto}px` });
  const aspectRatio = width < 343 ? 5 / 8 : 2 / 3;
  return (
    <View>
      <View ref={face} style={[styles.face, { aspectRatio }]}>
        <View ref={rim} style={[styles.rim, { borderColor: colors.neutralStrong }]} />
        <View style={[styles.ground, { backgroundColor: colors.background }]} />
        <View ref={top} style={styles.upper}>
          <View style={styles.corners}>
            <View style={[styles.pattern, { opacity: mode === "dark" ? 0.2 : 0.6 }]}>
              <TesmerCardPattern />
            </View>
          </View>
          <CardTop card={card} hasNewCard={!!inactiveCard} />
        </View>
        {isPhysical(card) && (
          <View ref={logo} style={styles.logo}>
            <CardLogo card={card} />
          </View>
        )}
        <View ref={lower} style={styles.lower}>
          <CardAllocationWrapper card={card} currentUser={currentUser} inactiveCard={inactiveCard} />
          <CardBottom card={card} />
        </View>
        <View ref={outline} style={[styles.outline, { borderColor: colors.neutralSoft }]} />
      </View>
      <SendRequestButtons card={card} currentUser={currentUser} />
    </View>
  );
});

const styles = StyleSheet.create({
  // Each half is as high as the other one, or as its own words need.
  face: { minHeight: "auto" },
  rim: { ...StyleSheet.absoluteFill, top: 2, bottom: -2, borderWidth: 2, borderRadius: 24 },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 24 },
  outline: { ...StyleSheet.absoluteFill, borderWidth: 1, borderRadius: 24, pointerEvents: "none" },
  upper: { flex: 1, minHeight: "auto" },
  // Clipped by itself: the upper half would else lose its room to the lower one when letters are large.
  corners: { ...StyleSheet.absoluteFill, overflow: "hidden", borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  pattern: { position: "absolute", left: -4, bottom: -15, width: "120%", aspectRatio: 3 / 2 },
  logo: { paddingHorizontal: 8, paddingTop: 16 },
  lower: { flex: 1, minHeight: "auto", justifyContent: "flex-end", paddingBottom: 16 },
});
