import { Fragment } from "react";
import { StyleSheet } from "react-native";
import { FormScreen } from "~/app/core/components/FormScreen";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { ListItem } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { Auth } from "../../Auth";
import type { MfaType } from "../../machine/vocabulary";
import { useAuthStateBackNav } from "../../navigation/useAuthStateBackNav";
import { HelpButton } from "../HelpButton";

const kinds: { mfaType: MfaType; title: string; subtitle: string }[] = [
  {
    mfaType: "sms",
    title: "Text message",
    subtitle: "Receive a verification code via text message on your mobile device. *Less secure*",
  },
  {
    mfaType: "totp",
    title: "Authenticator app",
    subtitle: "Use an authenticator app to obtain a verification code. *More secure*",
  },
];

/** Lets somebody choose their second factor from the kinds that their company approves of. */
export function ChooseMfaTypeScreen({ mfaTypes }: { mfaTypes: MfaType[] }) {
  useAuthStateBackNav();
  return (
    <FormScreen header={<SubPageHeader title="MFA registration" />}>
      <StyledText.BodyMedium style={styles.text}>
        Please select a multi-factor authentication (MFA) method to protect your account.
      </StyledText.BodyMedium>
      <Divider />
      {kinds
        .filter(({ mfaType }) => mfaTypes.includes(mfaType))
        .map(({ mfaType, ...texts }) => (
          <Fragment key={mfaType}>
            <ListItem.Normal
              {...texts}
              onPress={() => Auth.stateMachineService.send({ type: "MFA_TYPE_CHOSEN", mfaType })}
            />
            <Divider />
          </Fragment>
        ))}
      <HelpButton article="WHAT_IS_MFA_LINK">What is MFA?</HelpButton>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ text: { padding: 24 } });
