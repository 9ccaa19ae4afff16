/*
 * Shows each spot illustration in a bordered box beside its name. The names are read from the
 * table of images itself, so an illustration added there appears here as well.
 */
import { StyleSheet, View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { StyledText } from "../../../patterns/styled-text/StyledText";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { OrvaneImages } from "../OrvaneImages";

export default { title: "Orvane/foundation/Images" };

type ImageName = keyof typeof OrvaneImages;

function ImageListItem({ name }: { name: ImageName }) {
  const { colors, mode } = useOrvaneTheme();
  const Picture = OrvaneImages[name];
  // The ground changes with the mode because the picture does too: in dark mode the illustration
  // loads its dark drawing.
  const box = {
    borderColor: colors.strokePrimary,
    backgroundColor: mode === "dark" ? colors.surfaceNavigationPaper : colors.fillAccentTertiary,
  };
  return (
    <View style={styles.row}>
      <View style={[styles.box, box]}>
        <Picture style={styles.picture} />
      </View>
      <StyledText.BodyMedium>{name}</StyledText.BodyMedium>
    </View>
  );
}

const groups = { "spot-illustrations": Object.keys(OrvaneImages) as ImageName[] };
const renderImage = (name: ImageName) => <ImageListItem name={name} />;
const nameOf = (name: ImageName) => name;

export const _Default = () => <Catalogue groups={groups} renderItem={renderImage} nameOf={nameOf} />;

/**
 * The picture's 140 replaces the illustration's default of 250, as a style passed in is applied
 * last. It fits the box, whose borders leave 158 of its 160.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: 24, paddingVertical: 8 },
  box: { width: 160, height: 160, alignItems: "center", justifyContent: "center", borderWidth: 1, overflow: "hidden" },
  picture: { width: 140, height: 140 },
});
