/*
 * Gathers the ways through the identity check's screens in one hook, so that callers open a screen
 * through a function instead of a route name, with typed params where a screen takes some. The two
 * exported types are such params. They carry callbacks, through which a screen hands its result
 * back to whoever opened it.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from "@react-navigation/native";
import { useMemo } from "react";
import { openerOf } from "~/app/core/navigation/openerOf";
import { useLeaveScreen } from "~/app/core/navigation/useLeaveScreen";
import type { OfacStatus } from "~/app/core/schemaEnums";
import type { OfacCountry } from "./ofacCountriesList";

/** What is shown once more before it is sent. */
export type OfacSubmission = {
  onConfirm(): void;
  name: string;
  /** MM/DD/YYYY */
  birthDate: string;
  /** Of the numbers only the last characters are readable. */
  ssn?: string;
  passportNumberLastFour?: string;
  issuingCountry?: string;
};

export type OfacCountryChoice = {
  onSelectedCountry(country: OfacCountry): void;
  selectedCountry?: OfacCountry;
  removeUSA?: boolean;
};

export function useSecurityNavigation() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const goBack = useLeaveScreen();
  // The same object comes back until navigation or goBack changes, so callers can list it as a
  // dependency without running their effects on each render.
  return useMemo(() => {
    const to = openerOf(navigation);
    return {
      goBack,
      navToOfacStatusInfo: to<{ ofacStatus: keyof typeof OfacStatus }>("ofacStatusInfo"),
      navToOfacSubmitConfirmation: to<OfacSubmission>("ofacSubmitConfirmation"),
      navToOfacInfoCollection: to("ofacInfoCollection"),
      navToOfacCountrySelector: to<OfacCountryChoice>("ofacCountrySelector"),
      navToOfacIntroduction: to("ofacIntroduction"),
      navToSecurityUpdateBottomSheet: to<{ callback?(): void }>("securityUpdateBottomSheet"),
    };
  }, [navigation, goBack]);
}
