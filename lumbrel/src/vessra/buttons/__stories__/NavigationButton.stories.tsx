/*
 * Lists the header buttons in one scrolling column, each with logPress as its handler. The icon
 * buttons come first with their names beside them, since nothing on them says which they are; the
 * text buttons need no caption.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Text } from "../../text/Text";
import { NavigationButton } from "../NavigationButton";

export default { title: "Vessra/Navigation Button" };

/**
 * Taken out under their own names so that the shorthand object in the story yields those names as
 * both keys and captions.
 */
const { BackArrow, Close, More } = NavigationButton;

/**
 * Cancel appears twice, since withChevron changes both its layout and its padding.
 */
export const Default = () => (
  <ScrollView contentContainerStyle={styles.content}>
    {Object.entries({ BackArrow, Close, More }).map(([name, IconButton]) => (
      <View key={name} style={styles.row}>
        <IconButton onPress={logPress} />
        <Text.Caption>({name})</Text.Caption>
      </View>
    ))}
    <NavigationButton.Back onPress={logPress} />
    <NavigationButton.Cancel onPress={logPress} />
    <NavigationButton.Cancel onPress={logPress} withChevron />
    <NavigationButton.Confirm onPress={logPress} />
    <NavigationButton.Continue onPress={logPress} />
    <NavigationButton.Create onPress={logPress} />
    <NavigationButton.Delete onPress={logPress} />
    <NavigationButton.Done onPress={logPress} />
    <NavigationButton.Edit onPress={logPress} />
    <NavigationButton.Save onPress={logPress} />
    <NavigationButton.SelectAll onPress={logPress} />
    <NavigationButton.Unselect onPress={logPress} />
    <NavigationButton.Custom onPress={logPress} label="Custom Label" />
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { paddingBottom: 50 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
});
