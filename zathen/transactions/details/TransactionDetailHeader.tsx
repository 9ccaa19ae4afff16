/*
 * Draws the top of a purchase's details from the shared header model, and adds what depends on its
 * type, on the reader and on whether it has been reconciled. Its transaction may be a full
 * fragment or a list's row that lacks two fields, so the same header can be shown before the
 * details have loaded. The 3DS mark is a link to an explanation.
 */
import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { CustomerSupport } from "~/app/configuration/registries";
import { HelpLinks, IntercomArticleId } from "~/app/core/appEnums";
import { gql } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { ThreeDsStatus, TransactionType } from "~/app/core/schemaEnums";
import { useOpenLink } from "~/app/core/screenHooks";
import {
  HeaderStatus,
  MerchantName,
  TRANSACTION_HEADER_FRAGMENT,
  TransactionDate,
  TransactionHeaderFragmentToModel,
} from "~/app/core/transactions";
import type { TransactionDetailHeaderFragment } from "~/generated/api";
import {
  Avatar,
  AvatarSize,
  CommonButton,
  Divider,
  nameAndValue,
  OrvaneIcons,
  PageAmount,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";

export const TRANSACTION_DETAIL_HEADER_FRAGMENT = gql<"TransactionDetailHeaderFragment">`
  fragment TransactionDetailHeaderFragment on Transaction {
    id
    clearedAt
    occurredAt
    isReconciled
    threeDsStatus
    type
    pointsAwarded
    user {
      id
    }
    ...TransactionHeaderFragment
  }
  ${TRANSACTION_HEADER_FRAGMENT}
`;

/** A list's row says all of it but this. */
type BesideRow = "threeDsStatus" | "pointsAwarded";

type TransactionDetailHeaderProps = {
  /**
   * The two fields a row doesn't have are optional here. Without threeDsStatus the comparison
   * below is simply false and the mark stays away.
   */
  transaction: Omit<TransactionDetailHeaderFragment, BesideRow> &
    Partial<Pick<TransactionDetailHeaderFragment, BesideRow>>;
  currentUserId?: string;
};

/** Where a purchase stands, where it was made, how much it was, and whose it is. */
export function TransactionDetailHeader({ transaction, currentUserId }: TransactionDetailHeaderProps) {
  const { colors, spacing } = useTheme();
  const { id: transactionId, type, threeDsStatus, user, isReconciled, clearedAt, occurredAt } = transaction;
  // What is left after taking out three fields goes to both the avatar and MerchantName, so a
  // field added to the header model reaches these two unless it is taken out here.
  const { amount, statusTagData, spenderName, ...merchant } = TransactionHeaderFragmentToModel(transaction);
  const isDecline = type === TransactionType.DECLINE;
  // The clearing date counts for reconciled purchases only. A reconciled one without clearedAt
  // falls back to occurredAt, and one that isn't reconciled shows occurredAt even if clearedAt is
  // set.
  const date = (isReconciled ? clearedAt : null) ?? occurredAt;
  // The date is in seconds, as dayjs.unix expects, and is left out for null and undefined only. A
  // decline isn't marked as pending, although it may not be reconciled. The line with the spender
  // is for other people's purchases; as long as currentUserId is undefined, a purchase that has a
  // user counts as somebody else's.
  return (
    <View style={{ backgroundColor: colors.background }}>
      <View style={[styles.centred, { padding: spacing.spacing3x, gap: spacing.spacing1x }]}>
        {threeDsStatus === ThreeDsStatus.ACCEPTED && <VerifiedMark />}
        <HeaderStatus data={statusTagData} currentUserId={currentUserId} isDecline={isDecline} />
        <View style={styles.merchant}>
          <Avatar.MerchantAvatar size={AvatarSize.Small} transaction={merchant} />
          <MerchantName {...merchant} />
        </View>
        <PageAmount value={amount} style={{ fontSize: 28 }} />
        {date != null && (
          <TransactionDate date={dayjs.unix(date).format("M/D/YYYY")} isPending={!isReconciled && !isDecline} />
        )}
        {isDecline && (
          <CommonButton.Action onPress={() => openScreen("transactionDeclined", { transactionId })}>
            Why was it declined?
          </CommonButton.Action>
        )}
      </View>
      {!!user && user.id !== currentUserId && (
        <>
          <Divider />
          <View style={[nameAndValue.line, { padding: spacing.spacing2x, paddingHorizontal: spacing.spacing3x }]}>
            <StyledText.LabelMedium style={nameAndValue.name}>Spent by</StyledText.LabelMedium>
            <StyledText.BodyMedium style={styles.name}>{spenderName}</StyledText.BodyMedium>
          </View>
        </>
      )}
    </View>
  );
}

/** The buyer proved online who they are. */
function VerifiedMark() {
  const openLink = useOpenLink();
  // Both ways lead to an explanation of 3DS: the support registry's own article if direct links
  // are enabled, otherwise a link to open, with a text for the case that it can't be.
  const explain = () =>
    CustomerSupport.directLinksEnabled
      ? void CustomerSupport.displayArticle(IntercomArticleId.THREE_DS)
      : openLink(HelpLinks.THREE_DS, `Unable to open THREE_DS link: ${HelpLinks.THREE_DS}`);
  // The row is little taller than its icon of 20, so hitSlop extends the area that takes a press
  // by 12 on each side.
  return (
    <Touchable accessibilityRole="link" hitSlop={12} onPress={explain} style={styles.verified}>
      <OrvaneIcons.Verified size={20} />
      <StyledText.LabelSmall>3DS verified</StyledText.LabelSmall>
    </Touchable>
  );
}

/**
 * Children of a centred column are as wide as their content, so maxWidth keeps a long merchant
 * name from running past the edges.
 */
const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  merchant: { flexDirection: "row", alignItems: "center", gap: 8, maxWidth: "100%" },
  verified: { flexDirection: "row", gap: 4 },
  name: { maxWidth: "100%" },
});
