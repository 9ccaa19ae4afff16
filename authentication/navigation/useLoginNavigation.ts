import { type NavigationProp, type ParamListBase, StackActions, useNavigation } from "@react-navigation/native";
import { useMemo } from "react";
import type { Country } from "~/app/core/fields/countriesList";
import { openerOf } from "~/app/core/navigation/openerOf";
import { useLeaveScreen } from "~/app/core/navigation/useLeaveScreen";
import type { CredsStorageType, MfaType, TokenType } from "../machine/vocabulary";
import { type LoginBoundary, useLoginBoundary } from "./boundary";

type Navigation = Pick<
  NavigationProp<ParamListBase>,
  "canGoBack" | "dispatch" | "getState" | "goBack" | "navigate" | "reset"
>;

/** All ways between the sign-in screens. Their route names stand here alone. */
export function loginNavigation(navigation: Navigation, externalNav: LoginBoundary["externalNav"]) {
  const to = openerOf(navigation);
  return {
    ...externalNav,
    goBack() {
      if (navigation.canGoBack()) navigation.goBack();
    },
    /** Takes the lock away, also from under an alert that has come meanwhile. */
    unlock() {
      const { key: target, routes } = navigation.getState();
      const lock = routes.findLast(({ name }) => name === "pinRequest" || name === "login");
      if (lock) navigation.dispatch({ ...StackActions.pop(), source: lock.key, target });
    },
    pop: (count: number) => navigation.dispatch(StackActions.pop(count)),
    /** A plain login form that is already shown keeps what was typed. */
    resetToLogin() {
      const { routes, index } = navigation.getState();
      const { name, params } = routes[index] ?? {};
      const { credsType = "NONE" } = (params ?? {}) as { credsType?: CredsStorageType };
      if (name !== "login" || credsType !== "NONE") navigation.reset({ index: 0, routes: [{ name: "login" }] });
    },
    navToLogin: to<{ username?: string; credsType?: CredsStorageType }>("login"),
    navToSignUp: () => to("signupWebView")({}),
    navToCountrySelector: to<{ onSelectedCountry(country: Country): void; selectedCountry?: Country }>(
      "countrySelector",
    ),
    navToRequestExpired: to<{ tokenType?: TokenType }>("requestExpiredBottomSheet"),
    navToLoginAfterPasswordSet: to<{ tokenType?: TokenType }>("loginAfterPasswordSetDialog"),
    navToPasswordTips: () => to("passwordTipsBottomSheet")({}),
    navToForgotPassword: to<{ initialEmail?: string }>("forgotPassword"),
    navToSetPassword: to<{ token: string }>("setPassword"),
    navToCompromisedPassword: to<{ resetUrl: string; required: boolean }>("compromisedPassword"),
    navToChooseMfaType: to<{ mfaTypes: MfaType[] }>("chooseMfaType"),
    navToMfaPhoneInput: () => to("mfaPhoneInput")({}),
    navToSmsCodeInput: (params: { phoneNumber: string; isEnrolling: boolean }) =>
      to<typeof params>(params.isEnrolling ? "smsCodeInput" : "smsCodeInputModal")(params),
    navToTotpSetup: () => to("totpSetup")({}),
    navToTotpCodeInput: to<{ isEnrolling: boolean }>("totpCodeInput"),
    navToAwaiting3faConfirmation: () => to("awaiting3faConfirmation")({}),
    navToChooseAuth: to<{
      methods: CredsStorageType[];
      selectedAuthMethod?: CredsStorageType;
      allowBackNavigation: boolean;
    }>("chooseAuth"),
    navToPinRequest: to<{ disableHardwareBackButton?: boolean; dontShowForgotPIN?: boolean }>("pinRequest"),
    navToPinSet: () => to("pinSet")({}),
    navToPinConfirm: to<{ pinToConfirm: string }>("pinConfirm"),
    navToPinTips: to<{ onDismiss?(): void }>("pinTipsBottomSheet"),
  };
}

export type LoginNavigation = ReturnType<typeof loginNavigation>;

export function useLoginNavigation(): LoginNavigation {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const goBack = useLeaveScreen();
  const { externalNav } = useLoginBoundary();
  return useMemo(() => ({ ...loginNavigation(navigation, externalNav), goBack }), [navigation, externalNav, goBack]);
}
