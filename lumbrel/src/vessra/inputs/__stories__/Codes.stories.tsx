/*
 * Shows the code input partly filled and PIN dots at several lengths and stages.
 */
import { useState } from "react";
import { View } from "react-native";
import { CharInput } from "../CharInput";
import { Pin } from "../Pin";

export default { title: "Vessra/inputs/Codes" };

export function Characters() {
  const [chars, setChars] = useState("12");
  return <CharInput chars={chars} onChangedChars={setChars} />;
}

export function Dots() {
  // Starts as failed, so the shake plays at once; its end clears the flag and it doesn't repeat.
  const [hasFailed, setFailed] = useState(true);
  return (
    <View>
      <Pin activeDots={0} />
      <Pin length={6} activeDots={4} />
      <Pin activeDots={4} pinConfirmFailed={hasFailed} onFailureShakeCompletion={() => setFailed(false)} />
    </View>
  );
}
