/*
 * Renders the PDF pages and the zooming frame in a real browser and checks what reaches the
 * screen. The PDF tests read canvases, which exist only for pages near the visible part. The zoom
 * test sends touch events made by hand and measures the content's box after each gesture, every
 * step starting from the zoom that the one before left.
 */
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { pdfOf } from "~/testing/pdf";
import { render } from "~/testing/render";
import { copyToCaches } from "../files";
import { PdfView } from "./PdfView";
import { Zoomable } from "./Zoomable";

const canvases = () => [...document.querySelectorAll("canvas")];

/** Whether something dark is drawn in the page's upper part; an empty canvas is transparent. */
const hasText = (canvas: HTMLCanvasElement) =>
  canvas
    .getContext("2d")!
    .getImageData(0, 0, canvas.width, canvas.height / 4)
    .data.some((red, index, data) => index % 4 === 0 && red < 100 && data[index + 3] === 255);

test("a PDF draws the pages near the screen, and the others once they come nearer", async () => {
  const pages = Array.from({ length: 6 }, (_, index) => [`Page ${index + 1}`]);
  const { container } = render(<PdfView uri={await copyToCaches(pdfOf(...pages), "statement.pdf")} />);
  await expect.poll(() => canvases().some(hasText)).toBe(true);
  expect(canvases().length).toBeLessThan(4);

  // Kept in a variable, because the document no longer leads to this canvas once its page is taken
  // out.
  const first = canvases()[0]!;
  container.firstElementChild!.scrollTo(0, 10_000);
  await expect.poll(() => first.isConnected).toBe(false);
  expect(first.width).toBe(0); // nor does its drawing take any memory
  await expect.poll(() => canvases().some(hasText)).toBe(true);
});

test("a damaged PDF leaves the area empty", async () => {
  const onFailure = vi.fn();
  const uri = await copyToCaches(new Blob(["x"]), "broken.pdf");
  const { container } = render(<PdfView uri={uri} onFailure={onFailure} />);
  // The area is also empty while the PDF is still being opened, so the failure must come first for
  // the next check to mean anything.
  await vi.waitFor(() => expect(onFailure).toHaveBeenCalledOnce());
  expect(container.innerHTML).toBe("");
});

/**
 * Dispatches one event with these fingers down and returns whether a listener prevented its
 * default. It must bubble to reach the frame's listeners, and be cancelable for `preventDefault`
 * to count.
 */
function touch(type: string, ...points: [x: number, y: number][]) {
  const target = page.getByTestId("picture").element();
  const touches = points.map(([clientX, clientY], identifier) => new Touch({ identifier, target, clientX, clientY }));
  const event = new TouchEvent(type, { touches, bubbles: true, cancelable: true });
  target.dispatchEvent(event);
  return event.defaultPrevented;
}

test("two fingers enlarge the content around them, and one moves it only then", async () => {
  const onScale = vi.fn();
  render(
    <Zoomable onScale={onScale}>
      <div data-testid="picture" style={{ width: "100%", height: "100%" }} />
    </Zoomable>,
  );
  await expect.element(page.getByTestId("picture")).toBeInTheDocument();
  const box = () => page.getByTestId("picture").element().getBoundingClientRect();
  const { left, width, height } = box();

  touch("touchstart", [100, 100]);
  expect(touch("touchmove", [150, 100])).toBe(false); // the pager's swipe
  expect(box().left).toBe(left);

  touch("touchstart", [100, 100], [200, 100]);
  // The fingers' distance grows from 100 to 200 pixels, which doubles the scale, while their
  // middle stays at x = 150.
  expect(touch("touchmove", [50, 100], [250, 100])).toBe(true);
  expect(onScale).toHaveBeenLastCalledWith(2);
  expect(box().width).toBeCloseTo(2 * width);
  expect((150 - box().left) / 2).toBeCloseTo(150 - left); // what was between the fingers still is

  touch("touchstart", [100, 100]);
  // Ten widths to the left is far more than the half width of room that scale 2 leaves, so the
  // move is cut off there.
  expect(touch("touchmove", [100 - 10 * width, 100])).toBe(true);
  expect(box().right).toBeCloseTo(left + width); // no gap at the edge

  // The content is now two widths wide and ends at the frame's right edge, so 1.5 widths into it
  // is the frame's middle.
  await userEvent.dblClick(page.getByTestId("picture").element(), { position: { x: 1.5 * width, y: height } });
  expect(onScale).toHaveBeenLastCalledWith(1);
});
