/*
 * Draws one list of permissions, either those a frozen person keeps or those they have lost. Two
 * choices lead to the texts: whether the person counts as a budget owner picks the group, and
 * isRestricted picks the half of it. The same isRestricted also picks the icon, so texts and icons
 * can't disagree.
 */
import { StyleSheet, View } from "react-native";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { CloseIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CloseIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";

/**
 * Each text is also the React key of its row, so no text may occur twice within one list.
 */
const completeTransactions = "Complete transactions";
const completeMembersTransactions = "View and complete budget member's transactions";

/** What a frozen person can still do, and what they can't. The backend says which group is theirs. */
const USER_PERMISSION_GROUPS = {
  MEMBER_BUDGET_OWNER: {
    ALLOWED_PERMISSIONS: [completeTransactions, completeMembersTransactions],
    RESTRICTED_PERMISSIONS: [
      "Submit reimbursements",
      "Spend on Tesmer Quillora cards",
      "Activate physical cards",
      "Order physical cards",
      "Create new cards within the budget",
      "Create virtual cards",
      "Edit limits within the budget",
      "Request funds",
      "Send funds and approve fund requests",
    ],
  },
  MEMBER: {
    ALLOWED_PERMISSIONS: [completeTransactions],
    RESTRICTED_PERMISSIONS: [
      "Submit reimbursements",
      "Spend on Tesmer Quillora cards",
      "Activate physical cards",
      "Order physical cards",
      "Create virtual cards",
      "Request funds",
    ],
  },
};

type UserPermissionsListProps = { canViewBudgetOwnerUserRestrictions?: boolean | null; isRestricted: boolean };

export function UserPermissionsList({ canViewBudgetOwnerUserRestrictions, isRestricted }: UserPermissionsListProps) {
  const { colors, spacing } = useTheme();
  // Null and undefined count as false, so an unanswered question gives the shorter MEMBER lists.
  // With true and isRestricted set, the nine restricted entries of a budget owner are shown; with
  // null, the six of a member.
  const group = USER_PERMISSION_GROUPS[canViewBudgetOwnerUserRestrictions ? "MEMBER_BUDGET_OWNER" : "MEMBER"];
  const permissions = group[isRestricted ? "RESTRICTED_PERMISSIONS" : "ALLOWED_PERMISSIONS"];
  return (
    <View role="list" style={{ gap: spacing.spacing2x, paddingBottom: spacing.spacing3x }}>
      {permissions.map((permission) => (
        <View key={permission} role="listitem" style={[styles.row, { gap: spacing.spacing1x }]}>
          {isRestricted ? <CloseIcon fill={colors.iconDanger} /> : <CheckIcon />}
          <StyledText.BodyMedium numberOfLines={2} style={styles.text}>
            {permission}
          </StyledText.BodyMedium>
        </View>
      ))}
    </View>
  );
}

/**
 * The text takes the width that the icon leaves, so a long permission wraps to its second line
 * inside the row.
 */
const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center" }, text: { flex: 1 } });
