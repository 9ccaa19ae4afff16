/*
 * Decides from the company's permissions and lines whether to ask for a line, go straight to
 * paying, or leave for the home tab. The query's answer drives an effect for the two cases that
 * need no question; otherwise the sheet stays open and a press on a tile makes the choice. In both
 * paying cases the sheet is closed before payProgram gets the line's uuid.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { gql, useQuery } from "~/app/core/graphql";
import { openInTab, useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, type OverlayHandle, StyledText } from "~/lumbrel/src";
import { PREPAY_BILLING_CYCLE } from "../settings/billingCycles";
import { CompanyProgramButtonAction } from "./CompanyProgramButtonAction";
import { payProgram } from "./usePaymentPortal";

const PROGRAM_SELECTOR_QUERY = gql<"ProgramSelectorQuery">`
  query ProgramSelectorQuery {
    currentUser {
      id
      company {
        id
        allowOffCyclePayment
        permittedActions {
          makeOffCyclePayment
        }
        billingSettings {
          id
          billingFrequency
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              uuid
              networkName
              readableNetworkName
            }
          }
        }
      }
    }
  }
`;

/** Asks which of the company's lines is to be paid. Links open it too, for whoever gets them. */
export function CompanyProgramSelectorBottomSheet() {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const { data, instead } = useQuery(PROGRAM_SELECTOR_QUERY);
  const company = data?.currentUser?.company;
  // Edges without a node are dropped, so the count below is of real lines.
  const programs = (company?.companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);
  // Needs both the company's setting and the permitted action; either one missing counts as no.
  const canPay = company?.allowOffCyclePayment && company.permittedActions?.makeOffCyclePayment;
  // Set when there is nothing to choose between.
  const onlyProgram = canPay && programs.length === 1 ? programs[0]?.uuid : undefined;
  const isKnown = !!data;

  // One payable line closes the sheet and starts its payment, several keep it open, and no right
  // to pay leads home. The dependencies are plain values besides goBack, so a new answer with the
  // same content doesn't navigate again by itself.
  useEffect(() => {
    // Before the answer arrives canPay is empty too, and without isKnown that would look like a
    // refusal and send everybody home.
    if (!isKnown || (canPay && !onlyProgram)) return;
    goBack();
    if (onlyProgram) payProgram(onlyProgram);
    else openInTab("HomeTab", ["home"]);
  }, [isKnown, canPay, onlyProgram, goBack]);

  const choose = async (uuid: string) => {
    // Paying waits for the sheet to close, and doesn't start if dismiss gives a falsy result.
    if (await sheet.current?.dismiss()) payProgram(uuid);
  };
  // Changes just the title's wording, not what a press does.
  const isPrepaid = company?.billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      {canPay ? (
        <View style={styles.content}>
          <StyledText.BodyLargeEmphasis accessibilityRole="header" style={styles.title}>
            {isPrepaid ? "Select a line to add funds to" : "Select a line to pay"}
          </StyledText.BodyLargeEmphasis>
          <View style={styles.programs}>
            {programs.map(({ uuid, networkName, readableNetworkName }) => (
              <CompanyProgramButtonAction
                key={uuid}
                accessibilityLabel={readableNetworkName ?? ""}
                actionText={readableNetworkName ?? ""}
                program={networkName}
                onPress={() => void choose(uuid)}
              />
            ))}
          </View>
        </View>
      ) : (
        <View style={styles.waiting}>{instead}</View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  waiting: { minHeight: 200 },
  content: { padding: 24, gap: 24 },
  title: { textAlign: "center" },
  programs: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 16 },
});
