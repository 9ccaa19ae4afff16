import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src";
import { RequestResolutionTag } from "../RequestResolutionTag";

type AskedOnProps = { time: number | null; resolution: string | null; isTagged: boolean };

/** The day of a request, and how it stands where nothing else in its row says so. */
export const AskedOn = ({ time, resolution, isTagged }: AskedOnProps) => (
  <View style={styles.line}>
    <StyledText.BodySmall>{dayjs.unix(time ?? 0).format("M/D/YYYY")}</StyledText.BodySmall>
    {isTagged && (
      <>
        <StyledText.BodySmall>{"  |  "}</StyledText.BodySmall>
        <RequestResolutionTag resolution={resolution} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", paddingTop: 2 },
});
