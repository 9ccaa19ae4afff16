import { delay } from "es-toolkit";
import { movingTime } from "../motion";

const settlingTime = 150;

/** Held so close to the edge of what scrolls, a row scrolls it. */
const scrollZone = 56;

type Grip = { handle: HTMLElement; pointerId: number; clientY: number };

/**
 * Lets a finger carry a row up and down among its neighbours, which make room. `drop` hears of its new place as soon as
 * the row lies there, and has to draw the rows in their new order at once.
 */
export async function carryRow(row: HTMLElement, grip: Grip, drop: (place: number) => void): Promise<void> {
  const rows = Array.from(row.parentElement!.children) as HTMLElement[];
  const from = rows.indexOf(row);
  const places = rows.map(({ offsetTop, offsetHeight }) => ({ top: offsetTop, bottom: offsetTop + offsetHeight }));
  const own = places[from]!;
  const height = own.bottom - own.top;
  const scroller = scrollerOf(row);
  const start = grip.clientY + scroller.scrollTop;
  let finger = grip.clientY;
  let moved = 0;
  let to = from;

  function place(offset: number) {
    for (const [index, { style }] of rows.entries()) {
      const makesRoom = index > from ? -(index <= to) : +(index >= to);
      style.transform = `translateY(${index === from ? offset : makesRoom * height}px)`;
    }
  }

  function follow() {
    const [top, bottom] = [places[0]!.top - own.top, places.at(-1)!.bottom - own.bottom];
    moved = Math.max(top, Math.min(bottom, finger + scroller.scrollTop - start));
    const isPassed = (middle: number) => (moved < 0 ? middle > own.top + moved : middle < own.bottom + moved);
    const passed = places.map((other) => isPassed((other.top + other.bottom) / 2));
    to = moved < 0 ? passed.indexOf(true) : passed.lastIndexOf(true);
    place(moved);
  }

  function scroll() {
    const { top, bottom } = scroller.getBoundingClientRect();
    const beyond = moved < 0 ? Math.min(0, finger - top - scrollZone) : Math.max(0, finger - bottom + scrollZone);
    if (beyond && moved) {
      scroller.scrollTop += beyond / 6;
      follow();
    }
    frame = requestAnimationFrame(scroll);
  }

  for (const other of rows) Object.assign(other.style, other === row ? lifted : yielding());
  let frame = requestAnimationFrame(scroll);
  const isDropped = await released(grip, (clientY) => {
    finger = clientY;
    follow();
  });
  cancelAnimationFrame(frame);

  if (!isDropped) to = from;
  row.style.transition = yielding().transition;
  place(to > from ? places[to]!.bottom - own.bottom : places[to]!.top - own.top);
  await delay(movingTime(settlingTime));
  const isSameList = row.isConnected && row.parentElement?.children[from] === row;
  if (to !== from && isSameList) drop(to);
  for (const { style } of rows) style.cssText = "";
}

const lifted = {
  position: "relative",
  zIndex: "1",
  boxShadow: "0 2px 12px rgba(0, 0, 0, 0.25)",
  filter: "brightness(1.5)", // no shadow can be seen on dark paper
};
const yielding = () => ({ transition: `transform ${movingTime(settlingTime)}ms` });

/** Reports where the finger is until it lets go. Resolves to false when the phone takes the touch away. */
function released({ handle, pointerId }: Grip, onMove: (clientY: number) => void): Promise<boolean> {
  handle.setPointerCapture(pointerId);
  return new Promise((resolve) => {
    const ended = new AbortController();
    const { signal } = ended;
    handle.addEventListener("pointermove", ({ clientY }) => onMove(clientY), { signal });
    for (const type of ["pointerup", "lostpointercapture"] as const) {
      handle.addEventListener(
        type,
        () => {
          ended.abort();
          resolve(type === "pointerup");
        },
        { signal },
      );
    }
  });
}

function scrollerOf(element: HTMLElement): HTMLElement {
  const parent = element.parentElement;
  if (!parent) return document.documentElement;
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent);
}
