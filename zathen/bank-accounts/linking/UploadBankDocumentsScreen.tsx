/*
 * Lets a company photograph or choose proof that a bank account is its own, and hands it in. The
 * account and the current user come from one query; until the account is there, the screen shows
 * the header and what useRecord gives instead. Picked photos gather in the `documents` state.
 * Submit first sends them through uploadDocument and then passes their addresses to the backend in
 * a mutation, which can't run earlier because it needs those addresses. A failure in either step
 * keeps the list and the addresses already gained, so another press continues from there.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { DocumentList, FormScreen } from "~/app/core/components";
import { gql, useMutation, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { useOneAtATime } from "~/app/core/screenHooks";
import {
  FieldSection,
  FooterButton,
  FooterButtonType,
  LoadingIndicator,
  NavigationButton,
  SentenceButton,
  StyledText,
  Text,
  useTheme,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { type BankDocument, getNewFile, uploadDocument } from "./bankDocuments";

export const GIACT_BANK_ACCOUNT_QUERY = gql<"GiactBankAccountQuery">`
  query GiactBankAccountQuery($bankAccountId: ID!) {
    node(id: $bankAccountId) {
      id
      ... on BankAccount {
        bankAccountNumberLastFour
      }
    }
    currentUser {
      id
      email
      displayName
      company {
        id
        name
      }
    }
  }
`;

/**
 * The id comes back with the state so that Apollo's normalized cache can match the new state to
 * the account it holds.
 */
export const UPLOAD_GIACT_BANK_DOCUMENTS_MUTATION = gql<"UploadGiactBankDocuments">`
  mutation UploadGiactBankDocuments($input: UploadGiactBankDocumentsInput!) {
    uploadGiactBankDocuments(input: $input) {
      bankAccount {
        id
        state
      }
    }
  }
`;

/**
 * Each text is also its own React key below, so no two may be alike.
 */
const requirements = [
  "The physical address of your business",
  "The full routing and account number",
  "Be dated within the last 90 days",
];

const noPhoto = { text: "This is no photo. Choose a JPEG or PNG.", type: ToastType.ERROR };
const notUploaded = { text: "Failed to upload documents.", type: ToastType.ERROR };

/** Collects what shows that the company owns an account. */
export function UploadBankDocumentsScreen({ companyId, bankId }: { companyId: string; bankId: string }) {
  const { colors } = useTheme();
  const { APM } = useFeatureAPM();
  const { closeFlow } = useCoreNavigation();
  const showToast = useShowToast();
  const {
    record: account,
    instead,
    data,
    client,
  } = useRecord(GIACT_BANK_ACCOUNT_QUERY, "BankAccount", { variables: { bankAccountId: bankId } });
  const [submit] = useMutation(UPLOAD_GIACT_BANK_DOCUMENTS_MUTATION);
  // An entry without `uploadUrl` still has to be sent; one that has it is done.
  const [documents, setDocuments] = useState<readonly BankDocument[]>([]);
  const { isRunning: isSubmitting, begin, end } = useOneAtATime();
  const { currentUser } = data ?? {};

  async function add() {
    try {
      // Nothing comes back when the picker was cancelled, which calls for no message. Other errors
      // reach the catch below.
      const added = await getNewFile();
      if (!added) return;
      // The picker may stay open for a while, so the photo is added to the list as it is by then,
      // not to the one this call started with. A type such as "image/png" passes, while
      // "application/pdf" gets the message.
      if (added.file.type.startsWith("image/")) setDocuments((before) => [...before, added]);
      else showToast(noPhoto); // some phones offer all files
    } catch {
      showToast(notUploaded);
    }
  }

  /** Sends all documents. Those that have arrived aren't sent again when another one fails. */
  async function upload(): Promise<readonly string[] | undefined> {
    // allSettled waits for the slowest and doesn't reject, so one failure neither hides the
    // addresses of the others nor calls for a try in send().
    const results = await Promise.allSettled(documents.map((one) => uploadDocument(one, client, companyId)));
    // Results keep the order of the documents, so the index of a failed one finds its unsent
    // original.
    const sent = results.map((result, index) => (result.status === "fulfilled" ? result.value : documents[index]!));
    setDocuments(sent);
    // A missing address becomes an empty list, which flatMap drops. If the second of three
    // documents fails, two addresses remain; 2 is not 3, so the result is undefined. On the next
    // press uploadDocument returns the first and third at once and sends just the second.
    const addresses = sent.flatMap(({ uploadUrl }) => uploadUrl ?? []);
    return addresses.length === documents.length ? addresses : undefined;
  }

  async function send() {
    // Comes before the first await, so that a second press in the meantime can stop here. Both
    // failure paths below have to call end(), or Submit would stay disabled.
    if (!begin()) return;
    const s3Keys = await upload();
    if (!s3Keys) {
      end();
      showToast(notUploaded);
      void APM.log.warn("Upload Bank Documents S3: Failed to upload bank documents to DB", { companyId });
      return;
    }
    submit(
      {
        bankAccountUuid: bankId,
        s3Keys: [...s3Keys],
        companyName: currentUser?.company?.name,
        userEmail: currentUser?.email,
        userDisplayName: currentUser?.displayName,
      },
      {
        // end() isn't called here: the flow closes, and until it has gone Submit stays disabled,
        // so the documents aren't handed in twice.
        onSuccess() {
          closeFlow();
          showToast({ text: "Successfully uploaded documents." });
          void APM.log.info("Upload Bank Documents: Successfully uploaded bank documents to DB", { companyId, bankId });
        },
        onFailure(error) {
          // The photos keep their addresses, so another press repeats the mutation without sending
          // them again.
          end();
          showToast(notUploaded);
          void APM.log.warn("Upload Bank Documents: Failed to upload bank documents to DB", { companyId, error });
        },
      },
    );
  }

  // Built ahead of the early return, since Cancel has to work while there is no account too.
  const header = (
    <SubPageHeader title="Verification required" LeftComponent={<NavigationButton.Cancel onPress={closeFlow} />} />
  );
  // Stands below the hooks, because React needs the same hooks to run in each render.
  if (!account) {
    return (
      <>
        {header}
        {instead}
      </>
    );
  }
  return (
    <FormScreen
      header={header}
      backgroundColor={colors.alternateBackground}
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label={isSubmitting ? <LoadingIndicator size="small" /> : "Submit"}
          accessibilityLabel="Submit"
          disabled={!documents.length || isSubmitting}
          onPress={() => void send()}
        />
      }
    >
      <FieldSection title="Upload documents" />
      <View style={styles.text}>
        <StyledText.BodySmall>
          In order to verify that you are the owner of the bank account ending •••{account.bankAccountNumberLastFour},
          you need to upload a <StyledText.BodySmallEmphasis>voided check</StyledText.BodySmallEmphasis> OR an{" "}
          <StyledText.BodySmallEmphasis>account statement.</StyledText.BodySmallEmphasis>
        </StyledText.BodySmall>
        <StyledText.BodySmall>
          After submitting your documents it may take several days for your account to be reviewed.
        </StyledText.BodySmall>
        <StyledText.BodySmall>The documents you provide must include the following:</StyledText.BodySmall>
        <View>
          {requirements.map((text) => (
            <StyledText.BodySmall key={text} style={styles.bullet}>
              • {text}
            </StyledText.BodySmall>
          ))}
        </View>
      </View>
      {documents.length ? (
        <View style={styles.documents}>
          <SentenceButton.Action disabled={isSubmitting} style={styles.another} onPress={() => void add()}>
            + Add another
          </SentenceButton.Action>
          <DocumentList
            items={documents}
            loading={isSubmitting}
            cropDisabled
            shareDisabled
            deleteDisabled
            showDeleteBankDoc
            onBankDocumentDelete={({ id }) => setDocuments((before) => before.filter((one) => one.id !== id))}
          />
        </View>
      ) : (
        <View style={[styles.empty, { backgroundColor: colors.background }]}>
          <View style={styles.files}>
            <Picture name="zero_transaction" width={120} height={120} />
            <Text.BodyStandard color={colors.basicSoft}>{"Files supported\n(JPEG, PNG)"}</Text.BodyStandard>
          </View>
          <SentenceButton.Action onPress={() => void add()}>Upload Document</SentenceButton.Action>
        </View>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: 24, paddingBottom: 24, gap: 16 },
  bullet: { paddingLeft: 16 },
  documents: { paddingHorizontal: 24 },
  another: { alignSelf: "flex-end", paddingHorizontal: 0 },
  empty: { marginHorizontal: 24, paddingTop: 16, borderRadius: 16 },
  files: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 16 },
});
