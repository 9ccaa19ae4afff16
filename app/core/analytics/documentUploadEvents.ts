/*
 * Reports the steps of a document upload, and their failures, to product analytics.
 */
import { ProductAnalytics } from "../../configuration/registries";

type Details = Record<string, unknown>;

/**
 * The details are spread last, so a `timestamp` among them replaces the current time.
 */
const event = (name: string) => (details: Details) =>
  ProductAnalytics.track(name, { timestamp: Date.now(), ...details });

export const TrackDocumentUploadEvents = {
  GetUploadUrl: event("document_get_bucket_url"),
  GetUploadUrlFailed: event("document_get_upload_url_failed"),
  Upload: event("document_upload"),
  UploadFailed: event("document_upload_failed"),
  SaveUploadUrl: event("document_save_bucket_url"),
  SaveUploadUrlFailed: event("document_save_upload_url_failed"),
};
