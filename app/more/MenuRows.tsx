/*
 * Draws the rows that the menu's hooks put together, in the order given, and derives each row's
 * arrow from what it does.
 */
import { Fragment } from "react";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListItemSmall } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { MenuTitle } from "~/lumbrel/src/vessra/lists/ListItem/ListItemTitle";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import type { FeatureTab } from "../tabs/allTabs";

export type MenuRow = {
  title: string;
  Icon: FeatureTab["Icon"];
  onPress(): void;
  /** Stands at its end. */
  value?: string;
  /** It opens nothing from which somebody would come back to the menu. */
  leavesMenu?: boolean;
};

const endOf = (value?: string, leavesMenu?: boolean) => {
  // Leaving wins over a value: such a row has no arrow even if it shows one. Otherwise "40%" gives
  // VisibleWithValue, while undefined or an empty text gives Visible.
  if (leavesMenu) return NavArrowMode.Invisible;
  return value ? NavArrowMode.VisibleWithValue : NavArrowMode.Visible;
};

/**
 * The title is also the key, so no two rows of one list may share it.
 */
export const MenuRows = ({ rows }: { rows: MenuRow[] }) =>
  rows.map(({ title, Icon, onPress, value, leavesMenu }) => (
    <Fragment key={title}>
      <ListItemSmall
        zero
        avatar={<Icon />}
        title={<MenuTitle text={title} />}
        value={value}
        navArrowMode={endOf(value, leavesMenu)}
        onPress={onPress}
      />
      {!leavesMenu && <Divider />}
    </Fragment>
  ));
