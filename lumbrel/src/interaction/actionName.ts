import { Children, isValidElement, type ReactNode } from "react";

/**
 * The name under which the monitoring service records a press: what a screen reader calls the button, without figures.
 * The name leaves the phone, and buttons bear amounts, card numbers and the digits of a PIN.
 */
export function useExtractA11yLabel(content: ReactNode, accessibilityLabel?: string): string | undefined {
  return (accessibilityLabel || nameOf(content))?.replace(/\d+([.,]\d+)*/g, "#");
}

/** What a screen reader calls a control whose label is a text, or an element with texts in it. */
export const nameOf = (label: ReactNode): string | undefined => textIn(label).replace(/\s+/g, " ").trim() || undefined;

const textIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map((node) => (isValidElement<{ children?: ReactNode }>(node) ? ` ${textIn(node.props.children)} ` : node))
    .join("");
