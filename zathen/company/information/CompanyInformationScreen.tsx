/*
 * Shows a company's name, addresses, timezone and billing terms for reading only, with a button
 * that leads to the edit form. One query feeds the whole page, and pulling down runs it again.
 * Until there is a company, the page body is whatever the query hook offers in its place, under
 * the same header.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { AddressField } from "~/app/core/addresses";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { Field, ListItem, NavigationButton, StyledText, Text, useTheme } from "~/lumbrel/src";
import { PullToRefresh } from "~/platform/list/PullToRefresh";
import { BillingCycleDescription, PREPAY_BILLING_CYCLE } from "../settings/billingCycles";
import { CompanyBlock, CompanyInfoBlockSectionHeader } from "./blocks";
import { COMPANY_ADDRESSES_FRAGMENT } from "./companyAddress";

/**
 * Adds the billing settings to the address fragment that the edit form also loads. The frequency
 * and the two billing days are there for the description of the cycle, which receives the settings
 * as a whole.
 */
export const COMPANY_INFO_QUERY = gql<"CompanyInfoQuery">`
  query CompanyInfoQuery {
    currentUser {
      id
      company {
        id
        ...CompanyAddressesFragment
        billingSettings {
          id
          billingFrequency
          billingDayOfMonth
          billingDayOfWeek
          isAutodraft
        }
      }
    }
  }
  ${COMPANY_ADDRESSES_FRAGMENT}
`;

/** Where the company is, and how it is billed. */
export function CompanyInformationScreen() {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { data, refetch, instead } = useQuery(COMPANY_INFO_QUERY);
  // Wraps the query's own refetch, so pulling down reloads this page's data and gives the list a
  // flag for its spinner.
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const company = data?.currentUser?.company;
  // The empty object lets the parts be taken out before anything has loaded; each is then
  // undefined, and the markup that shows them is reached only with a company.
  const { mailingAddress, billingAddress, billingSettings, timezone } = company ?? {};
  // Used to leave out the remark about weekends and holidays, which speaks of a billing day and is
  // kept for companies that don't pay in advance.
  const isPrepaid = billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  // The edit button waits for the company to be there. An address that is null adds no props when
  // spread, leaving its field with just the label and layout. Without billing settings, the cycle
  // description gets an empty object and the payment type reads "Manual", as it does for every
  // value of isAutodraft that isn't truthy.
  return (
    <View style={[styles.screen, { backgroundColor: colors.alternateBackground }]}>
      <SubPageHeader
        title="Company info"
        navigationDismiss={goBack}
        RightComponent={company && <NavigationButton.Edit onPress={() => openScreen("CompanyInformationEditScreen")} />}
      />
      {company ? (
        <PullToRefresh refreshing={refreshing} onRefresh={onRefresh}>
          <ScrollView contentContainerStyle={styles.page}>
            <CompanyBlock companyName={company.name} />
            <AddressField label="Mailing address" {...mailingAddress} separatorInset={16} showIcon />
            <AddressField label="Billing address" {...billingAddress} separatorInset={16} showIcon />
            <View style={{ backgroundColor: colors.background }}>
              <ListItem.Normal
                title={<StyledText.LabelSmall>Default timezone</StyledText.LabelSmall>}
                subtitle={<StyledText.BodyMedium>{timezone}</StyledText.BodyMedium>}
              />
            </View>
            <CompanyInfoBlockSectionHeader sectionName="Billing Info" />
            <Field
              label="Billed"
              value={
                <Text.FieldValueStandard>{BillingCycleDescription(billingSettings ?? {})}</Text.FieldValueStandard>
              }
              helpMessage={
                !isPrepaid &&
                "If your billing day falls on a weekend or holiday, you’ll be billed the following business day."
              }
            />
            <Field
              label="Payment type"
              value={
                <Text.FieldValueStandard>
                  {billingSettings?.isAutodraft ? "Automatic" : "Manual"}
                </Text.FieldValueStandard>
              }
              hideSeparator
            />
          </ScrollView>
        </PullToRefresh>
      ) : (
        instead
      )}
    </View>
  );
}

/**
 * The screen fills the height it is given, while the padding belongs to the scrolled content and
 * so moves along with it.
 */
const styles = StyleSheet.create({ screen: { flex: 1 }, page: { paddingTop: 24, paddingBottom: 48 } });
