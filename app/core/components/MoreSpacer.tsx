import { View } from "react-native";

const spacer = (height: number) => () => <View style={{ height }} />;

/** Fixed gaps between the parts of a screen. */
export const MoreSpacer = { Small: spacer(8), Standard: spacer(24), Double: spacer(48), Triple: spacer(72) };
