import { useEffect } from "react";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { setStatusBar } from "~/platform/statusBar";

/** Colours the phone's status bar as the screens below it, with light signs on a dark ground. */
export function AppStatusBar() {
  const { colors, mode } = useTheme();
  useEffect(() => setStatusBar(colors.background, mode), [colors, mode]);
  return null;
}
