/*
 * Holds the placeholders for empty lists and failed screens as one table of components. Most
 * entries come from `zeroState`, which binds a picture's key to fixed words or to a function that
 * makes them from the caller's properties. Rendering such an entry looks the picture up in the
 * current theme, works out the words and leaves the drawing to `ZeroStateBase`. `Update` wraps a
 * state made in that way, and `Custom` goes to the base directly with what the caller gives.
 */
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ThemeImages } from "../../theme/Theme";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";
import { ZeroStateBase, type ZeroStateProps } from "./ZeroStateBase";

/**
 * What a state may decide about its words. Picture and background are left out, as `zeroState`
 * supplies them itself.
 */
type Content = Pick<
  ComponentProps<typeof ZeroStateBase>,
  "title" | "text" | "titleStyleOverride" | "textStyleOverride"
>;

/** A state with a picture of the theme; its words may depend on properties. */
function zeroState<Props = object>(
  picture: keyof ThemeImages["zeroState"],
  content: Content | ((props: Props) => Content),
  defaults?: ZeroStateProps,
) {
  // The result is a component, which is why the theme hook may be called in it. Make it once, at
  // module level: a new one in each render would be a new type to React and mount again. The
  // default background applies only when the property is undefined, so false still switches it
  // off. Other properties reach `content` alone and not the base: `value="Card payments"` becomes
  // the text "No Card payments found.", and `value` goes no further.
  return ({ alternateBackgroundColor = defaults?.alternateBackgroundColor, ...props }: ZeroStateProps & Props) => (
    <ZeroStateBase
      image={useVessraTheme().images.zeroState[picture]}
      alternateBackgroundColor={alternateBackgroundColor}
      {...(typeof content === "function" ? content(props as Props) : content)}
    />
  );
}

/**
 * Both are optional, and each falls back on its own: a caller can replace the subtitle and keep
 * the standard title. The fallback uses `||` and not `??`, so an empty string also gives the
 * standard words.
 */
type Wording = { titleText?: string; subtitle?: string };

/** Words that the caller may replace. */
const replaceable =
  (title: string, text: string) =>
  ({ titleText, subtitle }: Wording): Content => ({ title: titleText || title, text: subtitle || text });

/**
 * Stands outside the table because its entry there wraps it in a view with margins. It must also
 * come before the table, whose entry takes its property type from here.
 */
const UpdateState = zeroState(
  "update",
  replaceable("Time to update", "We need you to update to continue into the app."),
);

/**
 * The text of the error state. It is an element and not a string, since part of it can be pressed;
 * the base therefore draws it as it is, without its own paragraph or text style. Only the inner
 * words carry the handler, so a press on the rest does nothing. The arrow function around
 * `onPress` keeps the press event from the caller and lets the handler be absent.
 */
function NoConnection({ onPress }: { onPress?(): void }) {
  const { colors } = useVessraTheme();
  return (
    <View style={styles.noConnection}>
      <Text.BrandParagraph style={styles.centred}>
        It could be your connection, or something on our end. You should be able to keep spending during this time.
      </Text.BrandParagraph>
      <Text.BrandParagraph style={styles.centred}>
        {"If it continues to happen, "}
        <Text.BrandParagraph color={colors.action} onPress={() => onPress?.()} style={styles.link}>
          reach out to us
        </Text.BrandParagraph>
        .
      </Text.BrandParagraph>
    </View>
  );
}

/**
 * Unlike the other states, this one takes its picture from the caller; without `image` there is
 * none.
 */
type CustomProps = ZeroStateProps & { image?: ReactNode; title?: ReactNode; subText?: ReactNode };

/**
 * Side paddings for the statement states. The base puts an override after its own style, so these
 * replace its horizontal padding and leave the vertical one, unless `paddingTop` is added too, as
 * for adjustments and fees.
 */
const wide = { paddingHorizontal: 40 };
const lessWide = { paddingHorizontal: 30 };

/** What screens and lists show when there is nothing to show. */
export const ZeroState = {
  BankAccount: zeroState("bankAccounts", {
    title: "No connected bank accounts",
    text: (
      <Text.BodyStandard style={{ textAlign: "center", paddingBottom: 40 }}>
        Once you connect a bank, it will show here.
      </Text.BodyStandard>
    ),
  }),
  Budget: zeroState("budget", {
    title: "Spending with Corvena happens in budgets",
    text: "Talk to an admin or budget owner to be added to a budget and assigned funds to spend.",
  }),
  BudgetHistory: zeroState("budgetHistory", {
    title: "No events found",
    text: "Events will appear as you assign funds.",
  }),
  BudgetAdmin: zeroState("budgetAdmin", {
    title: "Spending with Corvena happens in budgets",
    text: "Your company does not have any budgets. Create a budget to send money and start spending",
  }),
  BudgetGroup: zeroState("budgetGroup", {
    title: "The possibilities are endless",
    text: "Create as many budgets or groups within a group as needed in order to track your spend and stay organized.",
  }),
  Filters: zeroState("filters", ({ value }: { value: string }) => ({ text: `No ${value} found.` })),
  VirtualCards: zeroState("virtualCards", {
    title: "For every merchant, use a unique card",
    text: "Using virtual cards keeps your money safe in case you need to turn off a bad merchant or one card gets compromised. ",
  }),
  Alerts: zeroState("alerts", {
    title: "All's well here",
    text: "When we need something from you, we'll let you know",
  }),
  AutomationRules: zeroState(
    "automationRules",
    replaceable(
      "No budget rules have been created",
      "Use budget rules to automatically complete transaction fields for transactions in your chosen budget.",
    ),
    { alternateBackgroundColor: true },
  ),
  Transactions: zeroState(
    "transactions",
    replaceable(
      "Complete transactions as they arrive",
      "Simply add a receipt and a few details. Suddenly you have so much extra time at the end of the month.",
    ),
  ),
  TransactionsAdmin: zeroState("transactionsAdmin", {
    title: "Keep an eye on what’s happening",
    text: "Review, lock, and manage purchases across your budgets in real-time.",
  }),
  Search: zeroState("search", { text: "Hmmm, we couldn't find it. Try another search" }),
  SearchAdd: zeroState("searchAdd", ({ field }: { field: string }) => ({
    text: `${field} isn't here yet (but you can add it)`,
  })),
  Error: zeroState("error", ({ onPress }: { onPress?(): void }) => ({
    title: "We can't reach our servers",
    text: <NoConnection onPress={onPress} />,
  })),
  // The outer view adds the side margins and grows with its parent, so that the state inside has
  // the height to centre itself in. All properties pass through, so `titleText` and `subtitle`
  // work here as well.
  Update: (props: ComponentProps<typeof UpdateState>) => (
    <View style={styles.inset}>
      <UpdateState {...props} />
    </View>
  ),
  RequestSent: zeroState("requestSent", { title: "Request funds to start spending", text: "" }),
  RequestReceived: zeroState("requestReceived", {
    title: "Hang tight",
    text: "You'll see requests once people in your budget need funds.",
  }),
  Reimbursements: zeroState(
    "reimbursements",
    ({ shouldTextAddressUser, companyName }: { shouldTextAddressUser?: boolean; companyName: string }) =>
      shouldTextAddressUser
        ? {
            title: "You don't have any reimbursements, yet",
            text: `Whether it's an out-of-pocket business expense or mileage, ${companyName} has you covered.`,
          }
        : {
            title: "There are no reimbursements, yet",
            text: `Whether it's for an out-of-pocket business expense or mileage, ${companyName} has your people covered.`,
          },
  ),
  Statements: zeroState("statements", {
    title: "Your first statement will be here soon",
    text: "Statements will be shown here after your billing cycle.",
    titleStyleOverride: wide,
    textStyleOverride: wide,
  }),
  StatementAdjustments: zeroState("statementAdjustments", {
    title: "You don't have any adjustments",
    text: "Adjustments are shown here if they are added during your billing cycle.",
    titleStyleOverride: { ...wide, paddingTop: 36 },
    textStyleOverride: lessWide,
  }),
  StatementFees: zeroState("statementFees", {
    title: "You don't have any fees",
    text: "Fees are shown here if you incur them during your billing cycle.",
    textStyleOverride: { ...wide, paddingTop: 40 },
  }),
  StatementPayments: zeroState("statementPayments", {
    title: "You don’t have any payments",
    text: "Payments are shown here if they are made during your billing cycle.",
    titleStyleOverride: wide,
    textStyleOverride: lessWide,
  }),
  StatementTransactions: zeroState("statementTransactions", {
    title: "You don't have any transactions",
    text: "Transactions are shown here if they are made during your billing cycle.",
    titleStyleOverride: wide,
    textStyleOverride: wide,
  }),
  Document: zeroState("document", { text: "Hmmm, we couldn't find it. Please contact support." }),
  Insights: zeroState("insights", {
    title: "No results",
    text: "No data matched the criteria. Try adjusting the filters or date range.",
  }),
  // Only `subText` needs a new name, `text`, for the base; the rest passes unchanged. Strings get
  // the base's styles, while elements are drawn as they are.
  Custom: ({ subText, ...props }: CustomProps) => <ZeroStateBase {...props} text={subText} />,
  Todo: zeroState("todo", { text: "All caught up—look at you go!" }),
  PhysicalCard: zeroState("noPhysicalCard", ({ companyName }: { companyName: string }) => ({
    title: "No Card Found",
    text: `It looks like you weren't issued a card in ${companyName}. Don't worry, you will still be able to submit reimbursements.`,
  })),
} as const;

/**
 * `link` repeats the centring of the paragraph around it and adds the underline that, with the
 * action colour, marks the words to press.
 */
const styles = StyleSheet.create({
  noConnection: { marginHorizontal: 16 },
  centred: { textAlign: "center" },
  link: { textAlign: "center", textDecorationLine: "underline" },
  inset: { flexGrow: 1, marginHorizontal: 16 },
});
