import { type ComponentType, isValidElement, type PropsWithChildren, type ReactNode } from "react";
import type { Text } from "./Text";

type TextComponentProps = Omit<React.ComponentProps<(typeof Text)[keyof typeof Text]>, "children">;

type TextOrElementProps = TextComponentProps & {
  as: ComponentType<PropsWithChildren<TextComponentProps>>;
  children: ReactNode;
};

/** A text in a font style of its place, or a ready element, which is shown as it is. Nothing for an empty text. */
export function TextOrElement({ as: StyledText, children, ...props }: TextOrElementProps) {
  if (children === undefined || children === null || children === false || children === "") return null;
  return isValidElement(children) ? children : <StyledText {...props}>{children}</StyledText>;
}
