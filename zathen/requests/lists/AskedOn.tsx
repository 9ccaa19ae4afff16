import { StyleSheet, View } from "react-native";
import { timeText } from "~/app/core/formatting";
import { NextPart, partsLine, StyledText } from "~/lumbrel/src";
import { RequestResolutionTag } from "../RequestResolutionTag";

type AskedOnProps = { time: number | null; resolution: string | null; isTagged: boolean };

/** The day of a request, and how it stands where nothing else in its row says so. */
export const AskedOn = ({ time, resolution, isTagged }: AskedOnProps) => (
  <View style={[partsLine, styles.line]}>
    <StyledText.BodySmall>{timeText(time, "M/D/YYYY")}</StyledText.BodySmall>
    {isTagged && (
      <NextPart>
        <RequestResolutionTag resolution={resolution} />
      </NextPart>
    )}
  </View>
);

const styles = StyleSheet.create({ line: { paddingTop: 2 } });
