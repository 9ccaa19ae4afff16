/** What an alert tells of a card, and of a purchase about which its holder is asked. */
type AlertInfo = {
  card_id?: string;
  card_name?: string;
  last_four?: string;
  /** "high", "medium", "low" or "lowest". */
  fraud_confidence?: string;
  transaction_id?: string;
  transaction_ids?: string[];
  /** In cents. */
  amount?: number;
  /** Dollars unless it says otherwise. */
  currency_code?: string;
  cleaned_merchant_name?: string;
  merchant_name?: string;
  merchant_logo_url?: string;
  occurred_at?: string;
};

/** Empty where an alert tells nothing. */
export function parseAlertInfo(info: string | null | undefined): AlertInfo {
  try {
    return JSON.parse(info ?? "") ?? {};
  } catch {
    return {};
  }
}
