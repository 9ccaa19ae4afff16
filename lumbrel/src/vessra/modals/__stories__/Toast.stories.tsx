import { StyleSheet, View } from "react-native";
import { Toast, ToastType } from "../Toast";

export default { title: "Vessra/Toast" };

const act = () => {};

export const Toasts = () => (
  <View style={styles.page}>
    <Toast text="Receipt added" />
    <Toast text="Card locked" action={act} actionText="Undo" />
    <Toast type={ToastType.ERROR} text="No Network." />
    <Toast
      type={ToastType.ERROR}
      text="We couldn't save your changes to this budget, so nothing has changed"
      action={act}
    />
  </View>
);

const styles = StyleSheet.create({ page: { alignItems: "center", gap: 16, padding: 16 } });
