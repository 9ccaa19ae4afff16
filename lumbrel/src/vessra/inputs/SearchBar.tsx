/*
 * Dresses the shared SearchBarBase in Vessra's measures, colours and icons, and passes the
 * caller's props on. The component keeps no search state itself.
 */
import type { ReactNode } from "react";
import { platformVariant } from "~/platform/device";
import { SearchBarBase, type SearchBarProps } from "../../interaction/SearchBarBase";
import { SearchClearIcon } from "../resources/icons/SearchClearIcon";
import { SearchIcon } from "../resources/icons/SearchIcon";
import { useVessraTheme } from "../theme/vessraTheme";

type Props = SearchBarProps & {
  /** Stands beside the field while nothing is searched for. */
  RightComponent?: ReactNode;
};

/** Vessra's search field. The design systems' index gives Orvane's under this name. */
export function SearchBar({ RightComponent, ...props }: Props) {
  const { colors, fonts, spacing } = useVessraTheme();
  // The look follows the spread, so it is settled here whatever the props hold. RightComponent is
  // taken out of the props and travels inside the look as the idle component. A radius of 20 on a
  // height of 40 gives the field round ends.
  return (
    <SearchBarBase
      {...props}
      look={{
        margin: spacing.defaultMargin,
        row: { height: 40, backgroundColor: colors.background },
        field: { height: 40, borderRadius: 20, paddingLeft: 12, backgroundColor: colors.alternateBackground },
        text: { ...fonts.fieldValueStandard, color: colors.basic },
        placeholderColor: colors.neutralStrong,
        searchIcon: <SearchIcon />,
        clearIcon: <SearchClearIcon />,
        idleComponent: RightComponent,
        isStill: platformVariant() === "android",
      }}
    />
  );
}

/**
 * Offers the same component to default imports as to named ones.
 */
export default SearchBar;
