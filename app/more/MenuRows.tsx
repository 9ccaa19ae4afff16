import { Fragment } from "react";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { ListItemSmall } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { NavArrowMode } from "~/lumbrel/src/vessra/lists/ListItem/settings";
import type { FeatureTab } from "../tabs/allTabs";

export type MenuRow = {
  title: string;
  Icon: FeatureTab["Icon"];
  onPress(): void;
  /** It opens nothing from which somebody would come back to the menu. */
  leavesMenu?: boolean;
};

export const MenuRows = ({ rows }: { rows: MenuRow[] }) =>
  rows.map(({ title, Icon, onPress, leavesMenu }) => (
    <Fragment key={title}>
      <ListItemSmall
        zero
        avatar={<Icon />}
        title={title}
        navArrowMode={leavesMenu ? NavArrowMode.Invisible : NavArrowMode.Visible}
        onPress={onPress}
      />
      {!leavesMenu && <Divider />}
    </Fragment>
  ));
