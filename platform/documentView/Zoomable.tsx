import { type PropsWithChildren, useEffect, useRef } from "react";

interface Props {
  /** Told the scale whenever it changes; 1 is the normal size. */
  onScale?(scale: number): void;
}

const largest = 3;

/**
 * Lets two fingers or a double tap enlarge what is inside it. At the normal size a single finger is left to whatever
 * scrolls around it; when zoomed it moves the content.
 */
export function Zoomable({ children, onScale }: PropsWithChildren<Props>) {
  const frame = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const report = useRef(onScale);
  report.current = onScale;

  useEffect(() => zoomByHand(frame.current!, content.current!, (scale) => report.current?.(scale)), []);

  return (
    <div ref={frame} style={{ width: "100%", height: "100%", overflow: "hidden", touchAction: "pan-x pan-y" }}>
      <div ref={content} style={{ width: "100%", height: "100%" }}>
        {children}
      </div>
    </div>
  );
}

interface Point {
  x: number;
  y: number;
}

/** Returns the function that ends it. */
function zoomByHand(frame: HTMLElement, content: HTMLElement, onScale: (scale: number) => void): () => void {
  let view = { scale: 1, x: 0, y: 0 };
  let fingers = { count: 0, x: 0, y: 0, distance: 0 };
  const ended = new AbortController();

  function fromMiddle({ clientX, clientY }: { clientX: number; clientY: number }): Point {
    const { left, top, width, height } = frame.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }

  function fingersOf({ touches }: TouchEvent) {
    const [first, second] = Array.from(touches, fromMiddle);
    if (!first) return { count: 0, x: 0, y: 0, distance: 0 };
    const other = second ?? first;
    const distance = Math.hypot(first.x - other.x, first.y - other.y);
    return { count: touches.length, x: (first.x + other.x) / 2, y: (first.y + other.y) / 2, distance };
  }

  /** Scales around a point and moves it; the content never leaves a gap at the frame's edge. */
  function change(scale: number, at: Point, to: Point) {
    const next = Math.min(largest, Math.max(1, scale));
    const inside = (offset: number, length: number) => {
      const room = ((next - 1) * length) / 2;
      return Math.min(room, Math.max(-room, offset));
    };
    const growth = next / view.scale;
    const isNewScale = growth !== 1;
    view = {
      scale: next,
      x: inside(to.x - (at.x - view.x) * growth, frame.offsetWidth),
      y: inside(to.y - (at.y - view.y) * growth, frame.offsetHeight),
    };
    content.style.transform = `translate(${view.x}px, ${view.y}px) scale(${view.scale})`;
    if (isNewScale) onScale(view.scale);
  }

  function follow(event: TouchEvent) {
    const now = fingersOf(event);
    const isOurs = now.count === 2 || view.scale > 1;
    if (isOurs) event.preventDefault(); // nothing around it scrolls along
    if (isOurs && now.count === fingers.count) {
      content.style.transition = "";
      change(now.count === 2 ? view.scale * (now.distance / fingers.distance) : view.scale, fingers, now);
    }
    fingers = now;
  }

  function begin(event: TouchEvent) {
    fingers = fingersOf(event);
  }

  function toggle(event: MouseEvent) {
    const point = fromMiddle(event);
    content.style.transition = "transform 200ms";
    change(view.scale > 1 ? 1 : largest, point, point);
  }

  const { signal } = ended;
  for (const type of ["touchstart", "touchend", "touchcancel"] as const) {
    frame.addEventListener(type, begin, { signal, passive: true });
  }
  frame.addEventListener("touchmove", follow, { signal, passive: false });
  frame.addEventListener("dblclick", toggle, { signal });
  return () => {
    ended.abort();
    if (view.scale > 1) onScale(1); // whoever waits for the normal size would wait for ever
  };
}
