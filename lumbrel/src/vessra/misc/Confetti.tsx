import { range } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { movingTime } from "~/platform/motion";

const pieceCount = 80;
const longestFall = 3000;

/** A burst of confetti over the screen, once. People who want their phone to keep still see none. */
export function Confetti({ colors }: { colors: readonly string[] }) {
  const [pieces] = useState(() =>
    range(pieceCount).map((index) => ({
      id: index,
      fall: index % 2 ? styles.fallingLeft : styles.fallingRight,
      look: {
        left: `${Math.random() * 100}%` as const,
        width: 6 + Math.random() * 6,
        height: 8 + Math.random() * 8,
        backgroundColor: colors[index % colors.length],
        animationDuration: `${movingTime(longestFall) * (0.5 + Math.random() * 0.5)}ms`,
      },
    })),
  );
  return (
    <View aria-hidden style={styles.screen}>
      {pieces.map(({ id, fall, look }) => (
        <View key={id} style={[styles.piece, fall, look]} />
      ))}
    </View>
  );
}

const falling = (drift: string, turn: string) => ({
  from: { transform: "translateY(-5vh)", opacity: 1 },
  "80%": { opacity: 1 },
  to: { transform: `translate(${drift}, 105vh) rotate(${turn})`, opacity: 0 },
});

const styles = StyleSheet.create({
  // React Native's own type lacks the browser's "fixed": over the whole screen, wherever it stands.
  screen: { position: "fixed" as "absolute", inset: 0, zIndex: 100, overflow: "hidden", pointerEvents: "none" },
  piece: { position: "absolute", top: 0, opacity: 0, animationTimingFunction: "cubic-bezier(0.2, 0.6, 0.6, 1)" },
  fallingLeft: { animationKeyframes: falling("-60px", "-720deg") },
  fallingRight: { animationKeyframes: falling("60px", "540deg") },
});
