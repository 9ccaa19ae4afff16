/*
 * Lays out what somebody has to hand to their bank to send a wire or an ACH deposit. The tab type
 * picks both the texts and the routing number, so the two belong together; the rest of the page is
 * the same for either. Numbers stand in rows that copy themselves on press, while bank and
 * addresses are plain lines. The page also renders without a funding source: missing lines are
 * left out and the number rows stay empty.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { customText } from "~/app/configuration/registries";
import { gql } from "~/app/core/graphql";
import { useCopy } from "~/app/core/screenHooks";
import type { FundingSourceFragment } from "~/generated/api";
import { FieldSection, FieldSeparator, ListItem, OrvaneIcons, StyledText, Text, useTheme } from "~/lumbrel/src";
import { WireACHTabType } from "./transferTypes";

/**
 * Holds both routing numbers, so one funding source serves either tab without another request.
 */
export const FUNDING_SOURCE_FRAGMENT = gql<"FundingSourceFragment">`
  fragment FundingSourceFragment on FundingSource {
    id
    bankName
    bankStreet1
    bankCity
    bankState
    bankZipCode
    bankAccountNumber
    achRoutingNumber
    wireRoutingNumber
    corvenaStreet1
    corvenaCity
    corvenaState
    corvenaZipCode
  }
`;

/**
 * The keys are the values of WireACHTabType, by which the tab looks its texts up. A new type needs
 * an entry here with all three texts.
 */
const texts = {
  WireTransfer: {
    time: "Wire transfers are usually completed by the next day.",
    share: "Share the information on this page with your financial institution to complete a wire transfer.",
    reference: "Include it with the beneficiary, OBI, memo, or special instructions of your wire transfer.",
  },
  ACHDeposit: {
    time: "ACH deposits can be completed between 1-3 business days.",
    share: "Share the information on this page with your financial institution to complete an ACH deposit.",
    reference: "Include it with the notes, memo, instructions, or addenda of your ACH deposit.",
  },
};

type WireACHTabProps = {
  tabType: WireACHTabType;
  fundingSource?: FundingSourceFragment | null;
  /** The company's own number at the recipient. */
  customerId?: string | null;
};

/** What a company's bank has to know to send a payment. */
export function WireACHTab({ tabType, fundingSource, customerId }: WireACHTabProps) {
  const { time, share, reference } = texts[tabType];
  // Decides the routing number alone: any type other than a wire transfer gets the ACH one. The
  // account number is the same for both.
  const isWire = tabType === WireACHTabType.WireTransfer;
  const source = fundingSource ?? undefined;
  // Joins just the parts that exist, so no stray comma or space remains. "Reno", "NV" and "89501"
  // give "Reno, NV 89501"; without the state it is "Reno 89501". With no parts at all the result
  // is an empty string, which Lines drops.
  const placeOf = (city?: string | null, state?: string | null, zipCode?: string | null) =>
    [[city, state].filter(Boolean).join(", "), zipCode].filter(Boolean).join(" ");
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text.Caption style={styles.text}>{`${time}\n\n${share}`}</Text.Caption>
      <FieldSection title="Recipient bank information" hideSeparator>
        <Lines
          lines={[
            source?.bankName,
            source?.bankStreet1,
            placeOf(source?.bankCity, source?.bankState, source?.bankZipCode),
          ]}
        />
        <CopyRow label="Account number" value={source?.bankAccountNumber} />
        <CopyRow label="Routing number" value={isWire ? source?.wireRoutingNumber : source?.achRoutingNumber} />
      </FieldSection>
      <FieldSection title="Recipient name & address" hideSeparator>
        <Lines
          lines={[
            customText.appName,
            source?.corvenaStreet1,
            placeOf(source?.corvenaCity, source?.corvenaState, source?.corvenaZipCode),
          ]}
        />
      </FieldSection>
      <FieldSection title="Your account number" hideSeparator>
        <CopyRow label="Bank account number" value={customerId} isLarge />
      </FieldSection>
      <Text.Caption style={styles.text}>{`This is your account number. ${reference}`}</Text.Caption>
    </ScrollView>
  );
}

/**
 * Skips empty and missing lines. The text serves as the React key, so the lines of one block have
 * to differ from each other.
 */
const Lines = ({ lines }: { lines: (string | null | undefined)[] }) => (
  <View style={styles.text}>
    {lines.map((line) => !!line && <StyledText.BodyMedium key={line}>{line}</StyledText.BodyMedium>)}
  </View>
);

type CopyRowProps = { label: string; value?: string | null; isLarge?: boolean };

/**
 * Without a value the row keeps its place but has neither the copy icon nor a press handler, so
 * nothing empty is copied. The large variant drops the separator and the visible label, as its
 * section title already says what it is; the label still goes along to copy.
 */
function CopyRow({ label, value, isLarge }: CopyRowProps) {
  const { colors } = useTheme();
  const copy = useCopy();
  return (
    <>
      {!isLarge && <FieldSeparator />}
      <ListItem.Normal
        testID={isLarge ? "customerIdBlock" : `${label}Block`}
        title={!isLarge && <StyledText.LabelSmall>{label}</StyledText.LabelSmall>}
        subtitle={
          isLarge ? (
            <Text.AmountLarge>{value}</Text.AmountLarge>
          ) : (
            <StyledText.BodyMedium>{value}</StyledText.BodyMedium>
          )
        }
        value={!!value && <OrvaneIcons.Copy fill={colors.iconInfo} />}
        onPress={value ? () => copy(label, value) : undefined}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  text: { paddingHorizontal: 24, paddingVertical: 16 },
});
