/*
 * Shows the icon set in the component gallery in two ways: as a catalogue in named groups, and as
 * a dense sheet for comparing drawings. Both read the registry, so an icon added there turns up in
 * them without a change here. The groups are lists kept by hand, except for one that takes
 * whatever the others leave.
 */
import type { ComponentType } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { StyledText } from "../../../patterns/styled-text/StyledText";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../../theme/orvaneTheme";
import { OrvaneIcons } from "..";
import type { IconProps } from "../Drawing";

export default { title: "Orvane/foundation/Icon" };

/**
 * Derived from the registry, so a misspelt or removed name in the lists below fails to compile.
 */
type IconName = keyof typeof OrvaneIcons;

const navigation: IconName[] = [
  "AllCompanies",
  "Approvals",
  "Authenticator",
  "Bills",
  "Budget",
  "BudgetLimitIncrease",
  "Customers",
  "DarkMode",
  "Documents",
  "DoubleChevronDown",
  "DoubleChevronLeft",
  "DoubleChevronRight",
  "DoubleChevronUp",
  "FinanceTools",
  "GettingStarted",
  "HideMenu",
  "Home",
  "Inbox",
  "Integrations",
  "InternationalPayments",
  "Invoices",
  "Items",
  "Lending",
  "MenuCollapse",
  "MenuExpand",
  "MoreHorizontal",
  "MoreVertical",
  "Network",
  "Notifications",
  "NotificationsIndicator",
  "Organization",
  "PaymentsIn",
  "PaymentsOut",
  "Profile",
  "PurchaseOrders",
  "QuickActions",
  "Recent",
  "Reimbursements",
  "Reports",
  "Requests",
  "Rewards",
  "Search",
  "Settings",
  "SignOut",
  "Support",
  "Todo",
  "Transaction",
  "Travel",
  "UnHideMenu",
  "Upgrade",
  "Vendors",
  "Sync",
];
const payment: IconName[] = [
  "ACH",
  "BillPay",
  "Cards",
  "CheckPayment",
  "CreditCard",
  "Decline",
  "EBill",
  "EPayment",
  "OfflinePayment",
  "PaymentVerified",
  "Subscription",
  "TapToPay",
  "VendorCredit",
  "VirtualCard",
  "Wallet",
];
const feedback: IconName[] = [
  "FeedbackError",
  "FeedbackErrorSmall",
  "FeedbackInProcess",
  "FeedbackInProgress",
  "FeedbackInfo",
  "FeedbackSmallClose",
  "FeedbackSuccess",
  "FeedbackSuccessSmall",
  "FeedbackWarning",
  "FeedbackWarningCircle",
];
const logos: IconName[] = ["MasterCard", "Visa"];
const assistant: IconName[] = ["UserHappy"];

/**
 * Every hand-kept list has to be spread here; one left out would have its icons shown a second
 * time under "system".
 */
const others = new Set([...navigation, ...payment, ...feedback, ...logos, ...assistant]);
/**
 * The remainder: with 213 names in the registry and 80 in the lists, 133 land here. Object.keys
 * returns plain strings, hence the cast.
 */
const system = (Object.keys(OrvaneIcons) as IconName[]).filter((name) => !others.has(name));

const groups = { navigation, system, payment, feedback, logos, "tesmer-virtual-assistant": assistant };

/**
 * The component's own display name, which can differ from the registry key, since Budget for one
 * is registered for BudgetsIcon. The catalogue gets it whole, while the row drops "SVG" from its
 * label.
 */
const drawingNameOf = (name: IconName) => OrvaneIcons[name].displayName;

/**
 * The icon goes into a capitalised variable because JSX would take a lower-case tag for a built-in
 * element. It is drawn without a size, so at its default.
 */
function IconListItem({ name }: { name: IconName }) {
  const Icon = OrvaneIcons[name];
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.box}>
        <Icon />
      </View>
      <StyledText.BodyMedium>{drawingNameOf(name).replace("SVG", "")}</StyledText.BodyMedium>
    </View>
  );
}

const renderIcon = (name: IconName) => <IconListItem name={name} />;

export const _Default = () => <Catalogue groups={groups} renderItem={renderIcon} nameOf={drawingNameOf} />;

/** All at twice their usual size: one that is heavier or smaller than its neighbours stands out. */
export function SideBySide() {
  // The text colour is added inline because the sheet's styles are created once, outside any
  // theme.
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView contentContainerStyle={sheet.content}>
      {Object.entries<ComponentType<IconProps>>(OrvaneIcons).map(([name, Icon]) => (
        <View key={name} style={sheet.cell}>
          <Icon size={48} />
          <Text style={[sheet.name, { color: colors.textSecondary }]}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Built from the theme's colours and spacing, so it is a hook to be called while rendering, unlike
 * the fixed sheet below. The box is larger than the default 24-unit icon, so its border shows how
 * the drawing sits: 44 less two borders of 1 leaves 9 on each side.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.spacing2x,
    paddingHorizontal: spacing.spacing3x,
    paddingVertical: spacing.spacing1x,
  },
  box: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: colors.strokePrimary,
  },
}));

/**
 * Cells of a fixed width wrap into as many columns as fit, and keep the 48-unit icons aligned
 * however long their names are.
 */
const sheet = StyleSheet.create({
  content: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", padding: 8 },
  cell: { width: 90, alignItems: "center", paddingVertical: 8, gap: 4 },
  name: { fontSize: 9, textAlign: "center" },
});
