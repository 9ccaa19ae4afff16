/*
 * Puts page headers, list headers and footer bars one below the other on a single ground, to show
 * how the parts of a page look together. The buttons and the menu entry share one empty handler,
 * so a press changes nothing.
 */
import { ScrollView } from "react-native";
import { OrvaneIcons } from "../../../foundation/icon";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { ListSectionHeader } from "../../list-section-header/ListSectionHeader";
import { PageSectionHeader } from "../../page-section-header/PageSectionHeader";
import {
  FooterActionBar,
  MoreActionButtonOrientation,
  PrimaryActionButtonVariant,
  SecondaryActionButtonVariant,
} from "../FooterActionBar";

export default { title: "Orvane/patterns/Page structure" };

const nothing = () => {};
/**
 * Has no variant, so the first two bars fall back to Success. The third spreads it too, then
 * replaces the title and the variant.
 */
const save = { title: "Save", onPress: nothing };
/**
 * One entry is enough for the menu's trigger to appear; the first bar passes none and shows no
 * trigger.
 */
const moreActions = [{ text: "Archive", Icon: OrvaneIcons.Archive, onPress: nothing }];

export function HeadersAndFooters() {
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.surfaceBasePaper }} contentContainerStyle={{ gap: 16 }}>
      <PageSectionHeader label="Personal information" />
      <PageSectionHeader label="Transaction details" actionButton={{ title: "Edit", onPress: nothing }} />
      <ListSectionHeader label="App settings" />
      <ListSectionHeader label="Other" fullWidthDivider />
      <FooterActionBar primaryActionButton={save} />
      <FooterActionBar primaryActionButton={{ ...save, disabled: true }} moreActionButton={{ moreActions }} />
      <FooterActionBar
        primaryActionButton={{ ...save, title: "Save changes", variant: PrimaryActionButtonVariant.ActionEmphasis }}
        secondaryActionButton={{ title: "Delete", variant: SecondaryActionButtonVariant.Danger, onPress: nothing }}
        moreActionButton={{ moreActions, orientation: MoreActionButtonOrientation.Horizontal }}
      />
    </ScrollView>
  );
}
