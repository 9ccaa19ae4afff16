import dayjs from "dayjs";
import { manufacturer, model } from "~/platform/device";
import type { ExtractionResult } from "~/platform/textExtraction/readReceipt";
import {
  onExtractions,
  onScannedImage,
  onScannerCanceled,
  presentDocumentScannerView,
  processImage,
} from "~/platform/textExtraction/textExtraction";
import { APM } from "../APM";
import { convertToISOString, removeTZOffsetIfNeeded } from "./extractedDate";

export type { ExtractionResult };

interface MatchRecord {
  /** The log's message. */
  dataDogKey: string;
  extractedValues: ExtractionResult;
  /** The storage path of the uploaded receipt. */
  imageURL: string;
  /** Whether the receipt matched. */
  result: boolean;
  ocrLatencyTime: number;
  transactionId: string;
  transactionAmount: number;
  transactionType: string;
  merchantName: string;
  /** This and the other times are Unix times in seconds. */
  transactionOccurredAtDate: number;
  transactionAuthorizedAtDate?: number | null;
  currentUserIsSpender: boolean;
  matchedTransaction?: {
    merchantName?: string | null;
    amount?: number | null;
    occurredAt?: number | null;
    authorizedAt?: number | null;
  } | null;
  companyId?: string | null;
}

/** Reads receipts for whichever screen has installed its callbacks last. */
class ReceiptExtraction {
  /** Stands for the file while the scanner, which the picker has opened, is still taking it. */
  readonly dummyFile = { uri: "ocr", fileCopyUri: "ocr", type: "ocr", name: "ocr", size: 0 };

  #subscriptions: (() => void)[] = [];
  #onImage?: (image: string) => void;
  #onExtractions?: (result: ExtractionResult) => void;
  #onCanceled?: () => void;
  /** The receipt that the callbacks wait for. One that was begun for another screen may end later. */
  #awaited?: string;
  #matchTime: { start?: number; end?: number } = {};

  /** The recognizer itself is large and loads with the first receipt. */
  onStartup(): void {
    for (const end of this.#subscriptions) end();
    this.#subscriptions = [
      onScannedImage(({ image }) => {
        this.#awaited = image;
        this.#onImage?.(image);
      }),
      onExtractions(({ path, resultObj }) => {
        if (path === this.#awaited) this.#onExtractions?.(resultObj);
      }),
      onScannerCanceled(() => this.#onCanceled?.()),
    ];
  }

  setCallbacks(
    onImage: (image: string) => void,
    onExtractions: (result: ExtractionResult) => void,
    onCanceled: () => void,
  ): void {
    this.#onImage = onImage;
    this.#onExtractions = onExtractions;
    this.#onCanceled = onCanceled;
    this.#awaited = undefined;
  }

  /** What the scanner finds arrives at the callbacks. */
  openOCRDocScanner(): void {
    void presentDocumentScannerView();
  }

  /** Never fails: what is found, if anything, arrives at the callbacks. */
  runOCROnImage(path: string): void {
    if (path === this.dummyFile.uri) return;
    this.#awaited = path;
    void processImage(path);
  }

  startMatchTimer(): void {
    this.#matchTime.start = Date.now();
  }

  stopMatchTimer(): void {
    this.#matchTime.end = Date.now();
  }

  /** How long the last match took, from the beginning of the extraction, in milliseconds. */
  getTotalLatency(extractionLatency: number): number {
    const { start, end } = this.#matchTime;
    return start && end ? end - start + extractionLatency : 0;
  }

  removeTZOffsetIfNeeded = removeTZOffsetIfNeeded;
  convertToISOString = convertToISOString;

  async logMatchEvent(match: MatchRecord): Promise<void> {
    const totalLatencyTime = this.getTotalLatency(match.ocrLatencyTime);
    const { matchedTransaction } = match;
    await APM.forFeature("core").log.info(match.dataDogKey, {
      originalPredictions: match.extractedValues,
      imageURL: match.imageURL,
      totalLatencyTime,
      matchedTransaction: {
        merchantName: matchedTransaction?.merchantName,
        amount: matchedTransaction?.amount,
        occurredAt: localTime(matchedTransaction?.occurredAt),
        authorizedAt: localTime(matchedTransaction?.authorizedAt),
      },
      transaction: {
        transactionId: match.transactionId,
        transactionAmount: match.transactionAmount,
        occurredAt: localTime(match.transactionOccurredAtDate),
        authorizedAt: localTime(match.transactionAuthorizedAtDate),
        transactionType: match.transactionType,
        merchantName: match.merchantName,
      },
      currentUserIsSpender: match.currentUserIsSpender,
      companyId: match.companyId ?? "Missing company id",
      matched: match.result,
      device: { brand: manufacturer(), deviceType: await model() },
    });
  }
}

const localTime = (seconds?: number | null) => (seconds ? dayjs.unix(seconds).format() : undefined);

export const OCRExtractionHelper = new ReceiptExtraction();
OCRExtractionHelper.onStartup(); // whoever loads it is about to read receipts
