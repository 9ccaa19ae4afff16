/*
 * Shows placeholders laid out like a list that is still loading, with a larger block below.
 */
import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { ShimmerPlaceHolder } from "../ShimmerPlaceHolder";

export default { title: "Pellion/ShimmerPlaceHolder" };

/**
 * A radius of 20 on a square of 40 makes the first one a circle.
 */
const Row = () => (
  <View style={{ flexDirection: "row", alignItems: "center", gap: 12, padding: 16 }}>
    <ShimmerPlaceHolder width={40} height={40} style={{ borderRadius: 20 }} />
    <View style={{ flex: 1, gap: 8 }}>
      <ShimmerPlaceHolder width="70%" />
      <ShimmerPlaceHolder width="45%" height={12} />
    </View>
    <ShimmerPlaceHolder width={56} />
  </View>
);

/**
 * The block's `width: "auto"` replaces the default of 200, because `style` is applied after the
 * size.
 */
export const Rows = () => (
  <Page>
    {["first", "second", "third", "fourth", "fifth"].map((row) => (
      <Row key={row} />
    ))}
    <ShimmerPlaceHolder height={120} style={{ width: "auto", margin: 16, borderRadius: 12 }} />
  </Page>
);
