/*
 * Turns a comma-separated list of account ids into one query and shows the agreement PDFs that
 * come back in a document viewer. As long as there is none to show, a header with a way back
 * stands over the query's own placeholder or, once data has arrived, over an empty state.
 */
import { MimeTypes } from "~/app/core/appEnums";
import { DocumentViewer } from "~/app/core/components";
import { gql, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { ZeroState } from "~/lumbrel/src";

export const PAYMENT_AUTHORIZATION_FORM_QUERY = gql<"PaymentAuthorizationFormQuery">`
  query PaymentAuthorizationFormQuery($bankIds: [ID]!) {
    currentUser {
      id
      company {
        id
        bankAccounts(bankAccountIds: $bankIds) {
          id
          authPdfBase64
        }
      }
    }
  }
`;

/** What the company agrees to when payments are drawn from these accounts, whose ids stand between commas. */
export function PaymentAuthorizationForm({ accountIds }: { accountIds: string }) {
  const { goBack } = useCoreNavigation();
  // The filter drops empty pieces: "a,,b" asks for ["a", "b"], and "" asks for [].
  const { data, instead } = useQuery(PAYMENT_AUTHORIZATION_FORM_QUERY, {
    variables: { bankIds: accountIds.split(",").filter(Boolean) },
    isLoadedOnce: true,
  });
  // An account without a PDF adds an empty array, which flatMap swallows: three accounts, one of
  // them without, give two documents.
  const agreements = (data?.currentUser?.company?.bankAccounts ?? []).flatMap(({ id, authPdfBase64 }) =>
    authPdfBase64 ? { id, url: authPdfBase64, filename: "ACH Authorization Agreement", filetype: MimeTypes.PDF } : [],
  );
  if (agreements.length) return <DocumentViewer items={agreements} shareDisabled />;
  return (
    <>
      <SubPageHeader modal title="ACH authorization agreement" navigationDismiss={goBack} />
      {data ? <ZeroState.Document /> : instead}
    </>
  );
}
