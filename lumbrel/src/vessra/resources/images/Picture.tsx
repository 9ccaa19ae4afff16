import { Image, type ImageStyle, StyleSheet, View } from "react-native";
import { type PictureName, picture } from "./pictures";

type Placement = Pick<ImageStyle, "width" | "height" | "marginTop" | "position" | "left" | "top">;
type PictureProps = Placement & { name: PictureName };

/** Keeps its place free until it has loaded: the toolkit's image takes a source's size only then. */
export function Picture({ name, ...placement }: PictureProps) {
  const { uri, width, height } = picture(name);
  return <Image source={{ uri }} style={{ width, height, ...placement }} resizeMode="contain" />;
}

/** A picture at a place on another one, which lifts it off a dark ground. */
export const PictureOn = ({ ground, side, ...over }: PictureProps & { ground: PictureName; side: number }) => (
  <View>
    <Picture name={ground} width={side} height={side} />
    <Picture position="absolute" {...over} />
  </View>
);

const styles = StyleSheet.create({
  centred: { width: 300, height: 300, alignItems: "center", justifyContent: "center" },
});

/** A picture in the middle of another one. */
export const PictureAmid = ({ name, ground }: { name: PictureName; ground: PictureName }) => (
  <View style={styles.centred}>
    <Picture name={ground} position="absolute" width={300} height={300} />
    <Picture name={name} width={200} height={200} />
  </View>
);
