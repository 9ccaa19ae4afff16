import { type ExtractionResult, OCRExtractionHelper } from "~/app/core/receiptExtraction";

/** Hears what is read from the next receipt. Nothing, when its owner changes their mind. */
export const nextExtraction = () =>
  new Promise<ExtractionResult | undefined>((resolve) =>
    OCRExtractionHelper.setCallbacks(
      () => {},
      resolve,
      () => resolve(undefined),
    ),
  );
