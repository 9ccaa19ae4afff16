import { useCallback, useEffect, useState } from "react";
import { displayUri } from "~/platform/files";
import { useRetryOnReturn } from "~/platform/useRetryOnReturn";
import { useFeatureAPM } from "../../APMProvider";
import { MimeTypes } from "../../appEnums";
import { type DocumentSource, localDocument } from "../../documentCache/documentCache";

interface LocalDocument {
  source?: DocumentSource;
  /** What an image view can load. */
  picture?: string;
  hasFailed?: boolean;
}

/** A document's copy on this device, which is downloaded if need be. An address that is signed anew stands for the same copy. */
export function useLocalDocument(address: string, type: string) {
  const { APM } = useFeatureAPM();
  const [document, setDocument] = useState<LocalDocument>({});
  const [attempt, setAttempt] = useState(0);
  const fail = useCallback(() => setDocument({ hasFailed: true }), []);
  useRetryOnReturn(document.hasFailed && (() => setAttempt(attempt + 1)));

  useEffect(() => {
    let isShown = true;
    load(address, type).then(
      (loaded) => isShown && setDocument(loaded),
      (error) => {
        void APM.log.warn("Failed to load a document", { error });
        if (isShown) fail();
      },
    );
    return () => {
      isShown = false;
    };
  }, [address, type, attempt]);

  return { ...document, fail };
}

async function load(address: string, type: string): Promise<LocalDocument> {
  const source = await localDocument(address, type);
  return source.type === MimeTypes.PDF ? { source } : { source, picture: await displayUri(source.uri) };
}
