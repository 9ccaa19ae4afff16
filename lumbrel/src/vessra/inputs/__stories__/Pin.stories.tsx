/*
 * Shows the pin field side by side as empty, half filled, failed, and with lengths of two and six.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { Pin } from "../Pin";

export default { title: "Vessra/Pin" };

/**
 * Starts as failed and takes that back once the shake is over.
 */
function Wrong() {
  const [isWrong, setWrong] = useState(true);
  return <Pin activeDots={4} pinConfirmFailed={isWrong} onFailureShakeCompletion={() => setWrong(false)} />;
}

export const Examples = () => (
  <ScrollView contentContainerStyle={{ paddingHorizontal: 16 }}>
    <Pin activeDots={0} />
    <Pin activeDots={2} />
    <Wrong />
    <Pin length={2} activeDots={1} />
    <Pin length={6} activeDots={4} />
  </ScrollView>
);
