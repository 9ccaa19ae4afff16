import type { ReactNode } from "react";
import { render } from "~/testing/render";
import { ThemeProvider, themeLight } from "../src/theme/theme";

/** Draws a component as the app does, in the light theme. */
export function renderThemed(element: ReactNode) {
  const themed = (content: ReactNode) => <ThemeProvider theme={themeLight}>{content}</ThemeProvider>;
  const { rerender, ...rendered } = render(themed(element));
  return { ...rendered, rerender: (next: ReactNode) => rerender(themed(next)) };
}
