import { useCallback, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ThemeProvider, useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { platformVariant } from "~/platform/device";
import { type PagerHandle, PagerView } from "~/platform/PagerView";
import { setStatusBar } from "~/platform/statusBar";
import { Themes } from "../../../configuration/themes";
import type { DocumentSource } from "../../documentCache/documentCache";
import type { PickerFile } from "../../filePicker/PickerFile";
import { useCoreNavigation } from "../../navigation/useCoreNavigation";
import { Document } from "../documents/Document";
import { type DocumentItem, keyOfDocument } from "../documents/DocumentItem";
import { DocumentHeader } from "./DocumentHeader";
import { useDocumentActions } from "./useDocumentActions";

export interface DocumentViewerProps {
  items?: readonly DocumentItem[];
  /** The document that is seen first. */
  selectedIndex?: number;
  cropDisabled?: boolean;
  deleteDisabled?: boolean;
  downloadDisabled?: boolean;
  shareDisabled?: boolean;
  /** Resolves once the document is deleted. When it isn't, whoever owns the documents tells the user. */
  onDeletePress?(index: number, item: DocumentItem): Promise<void>;
  /**
   * Uploads the cropped copy of a document, which `onDeletePress` deletes once this has resolved to true. Whoever owns
   * the documents tells the user of a failure: the viewer has closed by then.
   */
  onCropPress?(file: PickerFile): Promise<boolean>;
  /** Hears of each document that is shared or downloaded. */
  onStatementShare?(): void;
  /** The documents belong to many things that are edited at once, and can't be cropped. */
  isMultiEdit?: boolean;
  showDeleteBankDoc?: boolean;
  onBankDocumentDelete?(item: DocumentItem): void;
}

const noItems: readonly DocumentItem[] = [];

/** Documents over the whole screen, one a page, with what can be done to them. */
export function DocumentViewer({ items = noItems, selectedIndex = 0, ...settings }: DocumentViewerProps) {
  // Documents are seen best on a dark ground, which `basic` is in the light theme alone.
  const { colors } = Themes.lightTheme;
  const { goBack } = useCoreNavigation();
  const [documents, setDocuments] = useState(items);
  const [index, setIndex] = useState(items[selectedIndex] ? selectedIndex : 0);
  const [isZoomed, setZoomed] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const pager = useRef<PagerHandle>(null);
  const sources = useRef(new Map<string, DocumentSource>());

  const hasClosed = useRef(false);
  function close() {
    if (hasClosed.current) return; // a second step back would leave the screen below
    hasClosed.current = true;
    goBack();
  }

  useEffect(() => {
    if (documents.length === 0) close();
  }, [documents]);

  function remove(item: DocumentItem) {
    const remaining = documents.filter((other) => other !== item);
    setDocuments(remaining);
    setIndex(Math.max(0, remaining.length - 1));
  }

  const openActions = useDocumentActions({ ...settings, documents, sources: sources.current, setBusy, remove, close });
  const setSwipeEnabled = useCallback((isEnabled: boolean) => setZoomed(!isEnabled), []);
  const keepSource = useCallback((source: DocumentSource, id: string) => void sources.current.set(id, source), []);

  // The phone's own bars follow the viewer, and the app again after it.
  const app = useTheme();
  useEffect(() => {
    setStatusBar(colors.basic, "dark");
    return () => setStatusBar(app.colors.background, app.mode);
  }, [app]);

  const hasActions = !(settings.deleteDisabled && settings.shareDisabled) || settings.showDeleteBankDoc;
  const shown = documents[index];
  return (
    <ThemeProvider theme={Themes.lightTheme}>
      <View style={[styles.screen, { backgroundColor: colors.basic }]}>
        <DocumentHeader
          internalItems={documents}
          currentIndex={index}
          swipeEnabled={!isZoomed && !isBusy}
          previousDocument={() => pager.current?.setPage(index - 1)}
          nextDocument={() => pager.current?.setPage(index + 1)}
          close={close}
          onMorePress={hasActions && shown && !isBusy ? () => openActions(shown) : undefined}
        />
        {isBusy || !shown ? (
          <LoadingIndicator size="small" type="light" />
        ) : (
          <PagerView
            key={documents.length} // begins anew at the page that is shown after a deletion
            ref={pager}
            initialPage={index}
            onPageSelected={setIndex}
            scrollEnabled={platformVariant() === "ios" && !isZoomed}
          >
            {documents.map((item, page) => (
              <View key={keyOfDocument(item)} style={styles.screen}>
                {Math.abs(page - index) <= 1 && (
                  <Document
                    fileUrl={item.url}
                    id={keyOfDocument(item)}
                    type={item.filetype}
                    setSwipeEnabled={setSwipeEnabled}
                    setSourceCallback={keepSource}
                  />
                )}
              </View>
            ))}
          </PagerView>
        )}
      </View>
    </ThemeProvider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
