import { Children, isValidElement, type ReactNode } from "react";

/** The name under which the monitoring service records a press: what a screen reader calls the button. */
export function useExtractA11yLabel(content: ReactNode, accessibilityLabel?: string): string | undefined {
  return accessibilityLabel || textIn(content).replace(/\s+/g, " ").trim() || undefined;
}

const textIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map((node) => (isValidElement<{ children?: ReactNode }>(node) ? ` ${textIn(node.props.children)} ` : node))
    .join("");
