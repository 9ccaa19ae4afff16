import { customText } from "~/app/configuration/registries";
import { InformationIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/InformationIcon";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { Auth } from "../../Auth";

type ButtonProps = { disabled?: boolean; onPress(): void };

export const LoginButton = (props: ButtonProps) => (
  <CommonButton.ActionEmphasis {...props}>Log In</CommonButton.ActionEmphasis>
);

/** For everybody who can't get in with what they typed. `onPress` runs before the screen changes. */
export function ResetPasswordButton({ email, onPress, disabled = false }: ButtonProps & { email: string }) {
  const askForHelp = () => {
    onPress();
    Auth.stateMachineService.send({ type: "FORGOT_PASSWORD_SCREEN_REQUESTED", email });
  };
  return (
    <CommonButton.Action disabled={disabled} onPress={askForHelp}>
      {customText.login.resetPasswordButtonText}
    </CommonButton.Action>
  );
}

export const SignUpButton = (props: ButtonProps) => (
  <SentenceButton.Neutral {...props}>New here? Tap to apply.</SentenceButton.Neutral>
);

export const LoginDifferentAccountButton = (props: ButtonProps) => (
  <SentenceButton.Neutral {...props}>Log out</SentenceButton.Neutral>
);

export const InfoIconButton = (props: ButtonProps) => (
  <IconButton {...props} Icon={InformationIcon} iconSize={20} accessibilityLabel="Information icon" />
);
