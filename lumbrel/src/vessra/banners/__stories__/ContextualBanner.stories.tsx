import { StyleSheet, View } from "react-native";
import { AlertIcon } from "../../resources/icons/AlertIcon";
import { ContextualBanner, ContextualBannerType } from "../ContextualBanner";

export default { title: "Vessra/Contextual banner" };

const words = { title: "Receipts are due on Friday", text: "Two transactions of this week still miss theirs." };

export const Types = () => (
  <View style={styles.page}>
    <ContextualBanner {...words} icon={<AlertIcon size={20} />} />
    <ContextualBanner {...words} type={ContextualBannerType.GRAY} />
  </View>
);

const styles = StyleSheet.create({ page: { gap: 16, paddingVertical: 16 } });
