import { NavigationContext } from "@react-navigation/native";
import { createContext, type PropsWithChildren, use, useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { addBackHandler } from "~/platform/backKey";
import { type Role, roleOf } from "./screenRoles";

type Waiting = {
  /** Whether the screen around is held until then. */
  isHeld: boolean;
  /** Tells it that a change is on its way. Returns what says that its answer has come. */
  begin(): () => void;
};

export const WaitingContext = createContext<Waiting>({ isHeld: false, begin: () => () => {} });

/** For what comes before a change, such as a look at what it is about: holds the screen until that is settled. */
export function useHold(): <Value>(work: Promise<Value>) => Promise<Value> {
  const { begin } = use(WaitingContext);
  return (work) => work.finally(begin());
}

/**
 * Holds a form or sheet whose change is on its way: nobody leaves it, changes it or sends it again before they know what
 * became of it. Links and the lock still open over it. A page stays free, since it saves while somebody goes on.
 */
export function ChangesUnderway({ screen, children }: PropsWithChildren<{ screen: string }>) {
  const [changes, setChanges] = useState(0);
  const role = roleOf(screen);
  const navigation = use(NavigationContext);
  const [waiting] = useState<Waiting>(() => {
    const isHeld = role !== "page";
    // Screens that have opened above get the phone's back key as ever.
    const takeBack = () => isHeld && navigation?.isFocused() !== false;
    return {
      isHeld,
      begin() {
        setChanges((count) => count + 1);
        // At once: a press before the next drawing would ask whether to discard what is on its way.
        const giveBack = addBackHandler(takeBack);
        return () => {
          setChanges((count) => count - 1);
          giveBack();
        };
      },
    };
  });
  return (
    <WaitingContext value={waiting}>
      {children}
      {changes > 0 && waiting.isHeld && <Cover role={role} />}
      {changes > 0 && <MovingLine />}
    </WaitingContext>
  );
}

/** Takes every press. */
function Cover({ role }: { role: Role }) {
  const { colors } = useTheme();
  useEffect(() => Keyboard.dismiss(), []); // what is typed now wouldn't be sent
  return <View style={[styles.cover, role === "form" && { backgroundColor: colors.background }]} />;
}

function MovingLine() {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  return (
    <View role="progressbar" accessibilityLabel="Saving" style={[styles.line, { top }]}>
      <View style={[styles.moving, { backgroundColor: colors.action }]} />
    </View>
  );
}

/** Most answers come sooner, and what shows for them would only flicker. */
const shownLate = {
  animationKeyframes: { from: { opacity: 0 } },
  animationDelay: "1s",
  animationDuration: "300ms",
  animationFillMode: "backwards",
} as const;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, opacity: 0.6, ...shownLate },
  line: { position: "absolute", left: 0, right: 0, height: 3, overflow: "hidden", pointerEvents: "none", ...shownLate },
  moving: {
    width: "40%",
    height: "100%",
    animationKeyframes: { from: { transform: "translateX(-100%)" }, to: { transform: "translateX(250%)" } },
    animationDuration: "1.2s",
    animationIterationCount: "infinite",
  },
});
