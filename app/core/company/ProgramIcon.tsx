/*
 * Picks the Mastercard or Visa logo by the network's name, each with its own default size, and
 * renders nothing for another name or none.
 */
import { MasterCardIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/MasterCardIcon";
import { VisaIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/VisaIcon";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ProgramNetwork } from "../schemaEnums";

type ProgramIconProps = {
  networkName?: string | null;
  mcSize?: number;
  visaSize?: number;
  /** For a ground that stays light in the dark. */
  ignoreDarkMode?: boolean;
};

/** The logo of a card program's network. */
export function ProgramIcon({ networkName, mcSize = 16, visaSize = 38, ignoreDarkMode }: ProgramIconProps) {
  const { colors, mode } = useTheme();
  if (networkName === ProgramNetwork.MASTERCARD) return <MasterCardIcon size={mcSize} />;
  if (networkName !== ProgramNetwork.VISA) return null;
  // Here the theme matters: in dark mode the logo gets the inverse color, unless its ground stays
  // light. Otherwise the fill is left to the icon.
  return (
    <VisaIcon size={visaSize} fill={mode === "dark" && !ignoreDarkMode ? colors.iconSecondaryInverse : undefined} />
  );
}
