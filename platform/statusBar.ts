/**
 * Colours the phone's status bar; the browser picks light or dark icons to suit. The browser's own controls, scroll
 * bars and the page around the app follow, so that nothing shines white beside a dark app.
 */
export function setStatusBar(background: string, mode: "light" | "dark") {
  const known = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]');
  const meta =
    known ?? document.head.appendChild(Object.assign(document.createElement("meta"), { name: "theme-color" }));
  meta.content = background;
  const { style } = document.documentElement;
  style.colorScheme = mode;
  style.backgroundColor = background;
}
