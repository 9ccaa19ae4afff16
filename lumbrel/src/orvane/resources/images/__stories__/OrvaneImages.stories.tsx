import { StyleSheet, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { OrvaneImages } from "../OrvaneImages";

export default { title: "Orvane/resources/OrvaneImages" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <View style={styles.pictures}>
      {Object.entries(OrvaneImages).map(([name, Picture]) => (
        <Picture key={name} accessibilityLabel={name} style={styles.picture} />
      ))}
    </View>
  </Page>
);

const styles = StyleSheet.create({
  pictures: { flexDirection: "row", flexWrap: "wrap", gap: 16, padding: 16 },
  picture: { width: 160, height: 160 },
});
