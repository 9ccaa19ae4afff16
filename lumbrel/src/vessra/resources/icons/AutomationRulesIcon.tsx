/*
 * Draws one box above, joined by lines to three boxes below. It is all a single path, in which the
 * inner squares outline the hollow of each box.
 */
import { Drawing, type IconProps } from "./Drawing";

function AutomationRulesSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 20 20"
      color={color}
      paths={[
        "M12.75 0.75H7.25V6.25H9.25V9.5H2.25V13.75H0.25V19.25H5.75V13.75H3.75V11H9.25V13.75H7.25V19.25H12.75V13.75H10.75V11H16.25V13.75H14.25V19.25H19.75V13.75H17.75V9.5H10.75V6.25H12.75ZM11.25 2.25H8.75V4.75H11.25ZM4.25 15.25H1.75V17.75H4.25ZM8.75 15.25H11.25V17.75H8.75ZM18.25 15.25H15.75V17.75H18.25Z",
      ]}
    />
  );
}

export { AutomationRulesSVG as AutomationRulesIcon, AutomationRulesSVG as default };
