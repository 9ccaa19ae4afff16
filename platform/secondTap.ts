/** In ms. Whoever taps twice does it within this time. */
const doubleTapTime = 400;
const fingertip = 48;

let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY };

function remember({ clientX: x, clientY: y, detail, timeStamp: at }: MouseEvent) {
  if (detail > 0) last = { x, y, at }; // a key's click has no place
}
globalThis.document?.addEventListener("click", remember, true);

/**
 * Takes the second tap of a double one, when something else has just come to lie under the finger: "Approve" opens a sheet
 * whose own button is in the same place, and nobody is to approve what they haven't seen.
 */
export function takeSecondTap(): void {
  const timeLeft = last.at + doubleTapTime - performance.now();
  if (timeLeft <= 0) return;
  const shield = document.createElement("div");
  Object.assign(shield.style, {
    position: "fixed",
    left: `${last.x - fingertip / 2}px`,
    top: `${last.y - fingertip / 2}px`,
    width: `${fingertip}px`,
    height: `${fingertip}px`,
    zIndex: "1000",
  });
  document.body.append(shield);
  setTimeout(() => shield.remove(), timeLeft);
}
