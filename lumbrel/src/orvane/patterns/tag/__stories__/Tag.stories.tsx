import { StyleSheet, View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { Tag } from "../Tag";

export default { title: "Orvane/patterns/Tag" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <View style={styles.tags}>
      {Object.entries(Tag).map(([name, Member]) => (
        <Member key={name} label={name} />
      ))}
    </View>
  </Page>
);

const styles = StyleSheet.create({ tags: { alignItems: "flex-start", gap: 16, padding: 16 } });
