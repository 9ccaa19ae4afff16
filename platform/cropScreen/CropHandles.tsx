/*
 * Draws four draggable corners around a crop area and turns a drag into a new size for the caller.
 * No size is kept here: the corners move only when the new one comes back as `size`.
 */
import type { PointerEvent } from "react";

export interface Size {
  width: number;
  height: number;
}

interface Props {
  size: Size;
  largest: Size;
  onResize(size: Size): void;
}

const corners = [
  { x: -1, y: -1, cursor: "nwse-resize" },
  { x: 1, y: -1, cursor: "nesw-resize" },
  { x: -1, y: 1, cursor: "nesw-resize" },
  { x: 1, y: 1, cursor: "nwse-resize" },
] as const;

const smallest = 64;
const reach = 44; // what a finger hits

/** The corners of a crop area that stays in the middle: opposite sides move together. */
export function CropHandles({ size, largest, onResize }: Props) {
  function drag({ currentTarget, pointerId, clientX, clientY }: PointerEvent) {
    // A corner captures the pointer when pressed, which keeps a drag going outside it; a mouse
    // that merely passes over has no capture and resizes nothing.
    if (!currentTarget.hasPointerCapture(pointerId)) return;
    const frame = currentTarget.parentElement!.getBoundingClientRect();
    // The middle stays put, so the pointer's distance from it is half the size: in a frame from 20
    // to 320, a pointer at 250 is 80 from the middle and gives a width of 160.
    onResize({
      width: between(smallest, 2 * Math.abs(clientX - frame.left - frame.width / 2), largest.width),
      height: between(smallest, 2 * Math.abs(clientY - frame.top - frame.height / 2), largest.height),
    });
  }

  return corners.map((corner) => (
    <div
      key={`${corner.x} ${corner.y}`}
      data-testid="crop corner"
      onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
      onPointerMove={drag}
      style={{
        position: "absolute",
        left: `calc(50% + ${(corner.x * size.width) / 2 - reach / 2}px)`,
        top: `calc(50% + ${(corner.y * size.height) / 2 - reach / 2}px)`,
        width: reach,
        height: reach,
        display: "flex",
        alignItems: "center",
        justifyContent: "center",
        cursor: corner.cursor,
        touchAction: "none",
      }}
    >
      <div style={{ width: 14, height: 14, borderRadius: 7, background: "white", boxShadow: "0 0 0 2px black" }} />
    </div>
  ));
}

/**
 * The upper limit wins: where `largest` is only 50, the least of 64 sinks to 50 as well.
 */
const between = (least: number, value: number, most: number) => Math.max(Math.min(least, most), Math.min(value, most));
