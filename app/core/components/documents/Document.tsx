import { useEffect } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { DocumentsIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/DocumentsIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { isOutdated } from "~/platform/codeUpdates";
import { PdfView } from "~/platform/documentView/PdfView";
import { Zoomable } from "~/platform/documentView/Zoomable";
import { MimeTypes } from "../../appEnums";
import type { DocumentSource } from "../../documentCache/documentCache";
import { restartWithCare } from "../../navigation/leaveText";
import { useLocalDocument } from "./useLocalDocument";

export const thumbnailDimensions = { width: 56, height: 74.87 };

interface Props {
  fileUrl: string;
  id?: string;
  /** Of a document that needs no download; the storage tells the type of any other. */
  type?: string | null;
  /** Small, and without touches. */
  thumbnail?: boolean;
  /** Told false while the document is enlarged: a finger then moves it. */
  setSwipeEnabled?(isEnabled: boolean): void;
  /** Told the document's copy on this device once it is there. */
  setSourceCallback?(source: DocumentSource, id: string): void;
}

/** A PDF or a picture, from wherever it lies. */
export function Document({ fileUrl, id = "", type, thumbnail, setSwipeEnabled, setSourceCallback }: Props) {
  const { source, picture, hasFailed, fail } = useLocalDocument(fileUrl, type ?? "");
  useEffect(() => {
    if (source) setSourceCallback?.(source, id);
  }, [source, id, setSourceCallback]);

  const onScale = (scale: number) => setSwipeEnabled?.(scale <= 1);

  function content() {
    if (hasFailed) return thumbnail ? <NoThumbnail /> : <NoDocument />;
    if (!source) return <LoadingIndicator size="small" type={thumbnail ? "dark" : "light"} />;
    if (source.type === MimeTypes.PDF) {
      return <PdfView uri={source.uri} thumbnail={thumbnail} onScale={onScale} onFailure={fail} />;
    }
    const image = <Image source={{ uri: picture }} resizeMode="contain" onError={fail} style={styles.fill} />;
    return thumbnail ? image : <Zoomable onScale={onScale}>{image}</Zoomable>;
  }

  return <View style={thumbnail ? styles.thumbnail : styles.fill}>{content()}</View>;
}

const NoThumbnail = () => (
  <View style={styles.centred}>
    <DocumentsIcon size={24} fill={useTheme().colors.neutral} />
  </View>
);

/** After another tab has started a new version, what shows documents may be gone. */
function NoDocument() {
  const { background } = useTheme().colors;
  return (
    <View style={styles.centred} accessibilityRole="alert">
      <StyledText.BodyMedium color={background} style={styles.message}>
        This document can't be shown. {isOutdated() ? "The app has a new version." : "Please try again later."}
      </StyledText.BodyMedium>
      {isOutdated() && (
        <Pressable role="button" onPress={restartWithCare} hitSlop={16}>
          <StyledText.LabelLarge color={background}>Restart the app</StyledText.LabelLarge>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%" },
  thumbnail: { ...thumbnailDimensions, pointerEvents: "none" },
  centred: { flex: 1, alignItems: "center", justifyContent: "center", gap: 16 },
  message: { textAlign: "center", paddingHorizontal: 32 },
});
