import { gql } from "~/app/core/graphql";

/** What there is to know of a purchase's receipts, or of why there is none. */
export const RECEIPT_SECTION_FRAGMENT = gql<"ReceiptSectionFragment">`
  fragment ReceiptSectionFragment on Transaction {
    id
    amount
    merchantName
    occurredAt
    authorizedAt
    type
    isLocked
    receiptRequired
    receiptStatus
    receipts {
      id
      filename
      url
      validated
    }
    missingReceiptInfo {
      id
      reason
      type
    }
    permittedActions {
      canSeeValidated
      canUploadReceipt
    }
    parentTransaction {
      id
    }
    budget {
      id
      allowMissingReceipts
    }
    company {
      id
    }
    user {
      id
    }
  }
`;
