import type { Routes } from "../features";

const side = 256;
const blocks = 4; // on each side of a tile

/** The same number between 0 and 1 whenever it is asked for the same block. */
function chance(column: number, row: number): number {
  const noise = Math.sin(column * 12.9898 + row * 78.233) * 43_758.5453;
  return noise - Math.floor(noise);
}

/** No street is straight. How far it strays depends on the place alone, so that it goes on in the next tile. */
const bend = (street: number, along: number) => 0.05 * Math.sin(2.1 * along + street) + 0.02 * Math.sin(7 * along);

/** Counted in tiles from the upper left corner of the earth. */
type Corner = [x: number, y: number];

const onColumn = (street: number, y: number): Corner => [street / blocks + bend(street, y), y];
const onRow = (street: number, x: number): Corner => [x, street / blocks + bend(street, x)];
const onRiver = (river: number, x: number): Corner => [x, 9 * river + 1.5 * Math.sin(x / 2)];

/** Draws a town that nobody lives in, in the colours of a map. */
function drawTile(tileX: number, tileY: number): string {
  const points = (corners: Corner[]) =>
    corners.map(([x, y]) => `${((x - tileX) * side).toFixed(1)},${((y - tileY) * side).toFixed(1)}`).join(" ");
  const along = (start: number, place: (at: number) => Corner) =>
    points(Array.from({ length: 11 }, (_, step) => place(start - 0.1 + step * 0.12)));
  const line = (width: number, color: string, path: string) =>
    `<polyline fill="none" stroke="${color}" stroke-width="${width}" points="${path}"/>`;

  const near = Array.from({ length: blocks + 3 }, (_, index) => index - 1);
  const columns = near.map((index) => tileX * blocks + index);
  const rows = near.map((index) => tileY * blocks + index);
  const parks = columns.flatMap((column) =>
    rows
      .filter((row) => chance(column, row) < 0.1)
      .map((row) => {
        const corner = (x: number, y: number): Corner => [onColumn(x, y / blocks)[0], onRow(y, x / blocks)[1]];
        const corners = [corner(column, row), corner(column + 1, row), corner(column + 1, row + 1)];
        return `<polygon fill="#cde5c3" points="${points([...corners, corner(column, row + 1)])}"/>`;
      }),
  );
  const streets = [
    ...columns.map((street) => ({ street, path: along(tileY, (y) => onColumn(street, y)) })),
    ...rows.map((street) => ({ street, path: along(tileX, (x) => onRow(street, x)) })),
  ];
  const avenues = streets.filter(({ street }) => street % 6 === 0);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}">
<rect width="${side}" height="${side}" fill="#f0eee7"/>
${parks.join("")}
${line(
  40,
  "#a8d1e7",
  along(tileX, (x) => onRiver(Math.round(tileY / 9), x)),
)}
${streets.map(({ path }) => line(5, "#fff", path)).join("")}
${avenues.map(({ path }) => line(11, "#e9c46f", path)).join("")}
${avenues.map(({ path }) => line(8, "#fbe3a2", path)).join("")}
</svg>`;
}

export const routes: Routes = {
  "GET /maps/tiles/*"(request) {
    const [x = 0, y = 0] = new URL(request.url).pathname.split("/").slice(-2).map(Number);
    const headers = { "content-type": "image/svg+xml", "cache-control": "max-age=86400" };
    return new Response(drawTile(x, y), { headers });
  },
};
