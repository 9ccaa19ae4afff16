import type { ReactNode } from "react";
import { platformVariant } from "~/platform/device";
import { SearchBarBase, type SearchBarProps } from "../../../../interaction/SearchBarBase";
import { ClearSmallIcon } from "../../../foundation/icon/icons/ClearSmallIcon";
import { SearchIcon } from "../../../foundation/icon/icons/SearchIcon";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";

type Props = SearchBarProps & {
  /** Stands beside the field while nothing is searched for, such as a button for filters. */
  RightComponentSearchBar?: ReactNode;
};

/** The search field above lists, pickers and selectors. Its text belongs to the caller. */
export function SearchBar({ RightComponentSearchBar, ...props }: Props) {
  const { colors, mode, spacing, typography } = useOrvaneTheme();
  const isIOS = platformVariant() === "ios";
  const height = isIOS ? 38 : 50;
  return (
    <SearchBarBase
      {...props}
      look={{
        margin: spacing.spacing2x,
        row: { height },
        field: {
          height,
          borderRadius: isIOS ? 8 : 24,
          paddingLeft: isIOS ? spacing.spacingHalf : spacing.spacing1nHalf,
          backgroundColor: mode === "dark" ? colors.surfaceNavigationPaper : colors.fillTertiary,
        },
        // Below 16 points an iPhone's browser zooms into the field.
        text: {
          ...(isIOS ? { ...typography.bodySmall, fontSize: 16 } : typography.bodyMedium),
          color: colors.textPrimary,
        },
        placeholderColor: colors.textTertiary,
        searchIcon: <SearchIcon size={20} fill={colors.iconSecondary} />,
        clearIcon: <ClearSmallIcon fill={colors.iconSecondary} />,
        clearTestID: "clear search button",
        idleComponent: RightComponentSearchBar,
      }}
    />
  );
}
