/** A finger that takes hold of an element and moves up or down. Returns how it lets go. */
export async function drag(element: Element, ...distances: number[]): Promise<() => void> {
  const { x, y } = element.getBoundingClientRect();
  const touch = (type: string, distance: number) => {
    const [clientX, clientY] = [x + 1, y + 1 + distance];
    const finger = new Touch({ identifier: 1, target: element, clientX, clientY, pageX: clientX, pageY: clientY });
    const touches = type === "touchend" ? [] : [finger];
    element.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, touches, changedTouches: [finger] }));
  };
  touch("touchstart", 0);
  for (const distance of distances) {
    await new Promise(requestAnimationFrame); // a second move within a millisecond counts as the first
    touch("touchmove", distance);
  }
  return () => touch("touchend", distances.at(-1) ?? 0);
}
