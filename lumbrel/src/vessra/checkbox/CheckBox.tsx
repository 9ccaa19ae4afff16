import { TouchableOpacity, type TouchableOpacityProps } from "react-native";
import { HitSlop } from "~/platform/HitSlop";
import { CheckBoxCheckedIcon } from "../resources/icons/CheckBoxCheckedIcon";
import { CheckBoxUncheckedIcon } from "../resources/icons/CheckBoxUncheckedIcon";

export type CheckBoxProps = Omit<TouchableOpacityProps, "onPress" | "children"> & {
  value?: boolean;
  /** Is given the new value, which the caller then passes back. */
  onToggle?(value: boolean): void;
};

/** What both check boxes do; `children` is how they look. */
export const CheckBoxBase = ({
  value = false,
  onToggle,
  children,
  ...props
}: React.PropsWithChildren<CheckBoxProps>) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    accessibilityState={{ checked: value }}
    {...props}
    onPress={() => onToggle?.(!value)}
  >
    <HitSlop by={13} />
    {children}
  </TouchableOpacity>
);

export const CheckBox = (props: CheckBoxProps) => (
  <CheckBoxBase {...props}>{props.value ? <CheckBoxCheckedIcon /> : <CheckBoxUncheckedIcon />}</CheckBoxBase>
);
