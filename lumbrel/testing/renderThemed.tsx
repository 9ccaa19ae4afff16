import type { ReactNode } from "react";
import { type EdgeInsets, SafeAreaInsetsContext } from "react-native-safe-area-context";
import { PortalHost } from "~/platform/portal";
import { render } from "~/testing/render";
import type { Theme } from "../src/theme/Theme";
import { ThemeProvider, themeLight } from "../src/theme/theme";

type Phone = {
  theme?: Theme;
  /** The notch and the home bar; without them the phone has none. */
  insets?: Partial<EdgeInsets>;
};

/** Draws a component as the app does, in the light theme unless another is asked for. */
export function renderThemed(element: ReactNode, { theme = themeLight, insets }: Phone = {}) {
  const themed = (content: ReactNode) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0, ...insets }}>
      <ThemeProvider theme={theme}>{content}</ThemeProvider>
      <PortalHost />
    </SafeAreaInsetsContext>
  );
  const { rerender, ...rendered } = render(themed(element));
  return { ...rendered, rerender: (next: ReactNode) => rerender(themed(next)) };
}
