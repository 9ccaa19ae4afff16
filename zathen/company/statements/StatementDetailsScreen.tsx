/*
 * Shows one statement: its title and days, the summary of its sums, a PDF if there is one, and a
 * payment button where paying by hand applies. One query brings both the statement and the
 * company's timezone and autodraft setting. Until the statement is there, the element given by
 * useRecord stands in for the whole body. The PDF's address is read again at the moment somebody
 * opens it, not taken from the first answer unless the second request fails.
 */
import { cloneElement } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { TrackStatementEvents } from "~/app/core/analytics";
import { MimeTypes } from "~/app/core/appEnums";
import { gql, useRecord } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import {
  FooterButton,
  FooterButtonType,
  JaggedSeparator,
  StyledText,
  Text,
  useTheme,
  useThemeImages,
  ZeroState,
} from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { usePaymentPortal } from "../portal/usePaymentPortal";
import { StatementTitleBar } from "./StatementTitleBar";
import { SummarySection } from "./SummarySection";
import { fileNameOf } from "./statementDays";

/**
 * SummarySection takes a statement of this shape and reads its sums by field name, so a sum listed
 * there has to be selected here. The uuid of the program goes on to the lists behind the sums,
 * which filter by it.
 */
const STATEMENT_FRAGMENT = gql<"StatementFragment">`
  fragment StatementFragment on Statement {
    id
    beginDate
    endDate
    previousBalance
    paymentsSum
    adjustmentsSum
    feesSum
    transactionsSum
    balance
    statementDownloadUrl
    companyProgram {
      id
      uuid
      readableNetworkName
    }
  }
`;

export const STATEMENT_DETAILS_QUERY = gql<"StatementDetailsQuery">`
  query StatementDetailsQuery($statementId: ID!) {
    node(id: $statementId) {
      id
      ...StatementFragment
    }
    currentUser {
      id
      company {
        id
        timezone
        billingSettings {
          id
          isAutodraft
        }
      }
    }
  }
  ${STATEMENT_FRAGMENT}
`;

/** What a company owed after one billing cycle, and what it is made of. */
export function StatementDetailsScreen({ selectedStatementId }: { selectedStatementId: string }) {
  const { colors } = useTheme();
  // The record is the statement found by its id, while data is kept as well because timezone and
  // isAutodraft sit under currentUser, outside the statement.
  const {
    record: statement,
    instead,
    error,
    data,
    refetch,
  } = useRecord(STATEMENT_DETAILS_QUERY, "Statement", {
    variables: { statementId: selectedStatementId },
  });
  const { canMakePayment, paymentButtonLabel, onAddPaymentPress } = usePaymentPortal();

  // Before the statement has arrived all three are undefined, and the title bar is drawn
  // nevertheless.
  const { companyProgram, beginDate, endDate } = statement ?? {};
  // Joining only the parts that exist avoids a stray space: a network name "Example" gives
  // "Example Statement", a missing one just "Statement".
  const title = [companyProgram?.readableNetworkName, "Statement"].filter(Boolean).join(" ");

  /** The address that came with the statement works for a few minutes only. */
  async function readAddress() {
    // A failed request turns into undefined instead of an exception, so the next line can fall
    // back on the statement already held. If the new answer has data but no address, the result is
    // an empty string and the older address isn't used.
    const fresh = await refetch().catch(() => undefined);
    return (fresh?.data ?? statement)?.statementDownloadUrl ?? "";
  }
  // The excuse is passed only for an error that isn't a refusal; while loading, or after a
  // refusal, it is undefined. Missing billing settings count as no autodraft, so the button then
  // depends on canMakePayment alone.
  return (
    <View style={{ flex: 1 }}>
      <StatementTitleBar title={title} beginDate={beginDate} endDate={endDate} />
      {!statement ? (
        cloneElement(instead, { excuse: error && !error.isRefusal ? <NoStatement /> : undefined })
      ) : (
        <>
          <ScrollView style={{ backgroundColor: colors.alternateBackground }}>
            <SummarySection statement={statement} timezone={data?.currentUser?.company?.timezone} />
            <JaggedSeparator inverted color={colors.alternateBackground} />
            {!!statement.statementDownloadUrl && <PdfSection endDate={statement.endDate} readAddress={readAddress} />}
          </ScrollView>
          {canMakePayment && !data?.currentUser?.company?.billingSettings?.isAutodraft && (
            <FooterButton type={FooterButtonType.ACTION} label={paymentButtonLabel} onPress={onAddPaymentPress} />
          )}
        </>
      )}
    </View>
  );
}

/**
 * The section gets a function rather than an address, so the address is read on each press and not
 * while drawing.
 */
type PdfSectionProps = { endDate: string | null; readAddress(): Promise<string> };

function PdfSection({ endDate, readAddress }: PdfSectionProps) {
  const { colors } = useTheme();
  async function open() {
    // Counted before the address is awaited, so a press is recorded even if reading the address is
    // slow or fails.
    TrackStatementEvents.PDF();
    const filename = fileNameOf(endDate);
    // The await sits inside the argument, so openScreen is called only once the address has been
    // read. The file name doubles as the item's id, which is enough for a list of one.
    openScreen("DocumentViewer", {
      items: [{ id: filename, filename, url: await readAddress(), filetype: MimeTypes.PDF }],
      shareDisabled: true,
      onStatementShare: () => TrackStatementEvents.PDFShare({}),
    });
  }
  return (
    <>
      <Text.ListHeader accessibilityRole="header" color={colors.basicSoft} style={styles.heading}>
        Files
      </Text.ListHeader>
      <View style={[styles.files, { backgroundColor: colors.background }]}>
        <StyledText.BodyMedium color={colors.basicSoft}>PDF</StyledText.BodyMedium>
        <Pressable accessibilityRole="button" accessibilityLabel="Open the PDF" onPress={() => void open()}>
          <Picture name="statement_pdf" width={96} height={120} />
        </Pressable>
      </View>
    </>
  );
}

/**
 * Stands in for the details when loading failed without being refused. The advice to go back fits
 * because the statement is chosen by id in the list before this screen.
 */
function NoStatement() {
  const { company } = useThemeImages();
  return (
    <ZeroState.Custom
      image={company?.statementDetailsError}
      title="Oops, something went wrong"
      subText={
        <View style={styles.excuse}>
          <Text.BrandParagraph style={styles.centred}>
            We were unable to retrieve your statement details. Go back to the statements list and try again.
          </Text.BrandParagraph>
          <Text.BrandParagraph style={styles.centred}>If it continues to happen contact support.</Text.BrandParagraph>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 24, paddingVertical: 8 },
  files: { alignItems: "flex-start", gap: 8, paddingHorizontal: 24, paddingVertical: 16 },
  excuse: { paddingHorizontal: 24, gap: 16 },
  centred: { textAlign: "center" },
});
