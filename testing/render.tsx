import type { ReactNode } from "react";
import { createRoot, type Root } from "react-dom/client";

const rendered: { root: Root; container: HTMLElement }[] = [];

/** Draws a component in the place of the app, as large as the phone's screen, until the test ends. */
export function render(element: ReactNode) {
  const container = document.body.appendChild(document.createElement("div"));
  container.style.cssText = "position: fixed; inset: 0; display: flex; flex-direction: column"; // real clicks need the real layout
  const root = createRoot(container);
  rendered.push({ root, container });
  root.render(element);
  return { container, rerender: (next: ReactNode) => root.render(next), unmount: () => root.unmount() };
}

export function cleanUpRendered() {
  for (const { root, container } of rendered.splice(0)) {
    root.unmount();
    container.remove();
  }
}
