import { Children, isValidElement, type ReactNode } from "react";

/**
 * The name under which the monitoring service records a press: what a screen reader calls the button, without figures.
 * The name leaves the phone, and buttons bear amounts, card numbers and the digits of a PIN.
 */
export function useExtractA11yLabel(content: ReactNode, accessibilityLabel?: string): string | undefined {
  const name = accessibilityLabel || textIn(content);
  return (
    name
      .replace(/\d+([.,]\d+)*/g, "#")
      .replace(/\s+/g, " ")
      .trim() || undefined
  );
}

const textIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map((node) => (isValidElement<{ children?: ReactNode }>(node) ? ` ${textIn(node.props.children)} ` : node))
    .join("");
