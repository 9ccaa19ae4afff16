import type { MerchantKey } from "../merchants/merchants";

type Habit = [card: number, merchant: MerchantKey, lastDaysAgo: number, everyDays: number, note: string];

const daysOfHistory = 150;

/**
 * What people buy again and again. The first ones are today's, so that the current month is never empty.
 * The very first is Mina's and lacks its receipt: the gallery's page of receipts adds to it.
 */
const habits: Habit[] = [
  [3, "coffee", 0, 6, "Coffee with the museum"],
  [1, "stationery", 0, 24, "Paper for the plotter"],
  [27, "catering", 0, 28, "Friday lunch"],
  [20, "hosting", 0, 30, "Servers"],
  [12, "beans", 0, 9, "House blend"],
  [2, "lunch", 1, 11, "Lunch with the ferry people"],
  [3, "taxi", 1, 13, "To the shoot and back"],
  [4, "rail", 1, 12, "Scouting trip"],
  [23, "hotel", 2, 31, "Night before the shoot"],
  [11, "stationery", 2, 17, "Cups and lids"],
  [3, "stationery", 3, 16, "Sketchbooks"],
  [21, "fonts", 4, 30, "Typeface licence"],
  [5, "fuel", 4, 9, "Van to the lighthouse"],
  [28, "props", 5, 14, "Lamps and rope"],
  [26, "lunch", 6, 15, "Dinner with a client"],
  [6, "footage", 7, 30, "Archive footage"],
  [22, "footage", 8, 30, "Archive footage"],
  [31, "meetings", 9, 30, "Video calls"],
  [7, "flights", 10, 45, "Festival"],
  [9, "lights", 11, 40, "Softboxes"],
  [29, "printing", 13, 200, "Launch posters"],
  [1, "taxi", 14, 21, "Airport"],
  [10, "lunch", 15, 19, "Lunch for the crew"],
  [24, "props", 16, 200, "Ship's bell"],
  [3, "rail", 18, 25, "Visit to the printers"],
  [13, "fuel", 20, 35, "Van"],
  [2, "printing", 22, 33, "Proofs"],
  [15, "printing", 45, 8, "Ink and paper"],
];

export type Purchase = { card: number; merchant: MerchantKey; note: string; daysAgo: number };

const repeated = habits.flatMap(([card, merchant, lastDaysAgo, everyDays, note]) =>
  Array.from({ length: Math.ceil((daysOfHistory - lastDaysAgo) / everyDays) }, (_, times) => ({
    card,
    merchant,
    note,
    daysAgo: lastDaysAgo + times * everyDays,
  })),
);

/** One of many more purchases, spread evenly over the same months. */
function further(_: unknown, index: number): Purchase {
  const [card, merchant, , , note] = habits[index % habits.length]!;
  return { card, merchant, note, daysAgo: 1 + ((index * 7) % (daysOfHistory - 1)) };
}

/** All purchases of the last months, the newest first. */
export const purchases = (atLeast = 0): Purchase[] =>
  [...repeated, ...Array.from({ length: Math.max(0, atLeast - repeated.length) }, further)].sort(
    (one, other) => one.daysAgo - other.daysAgo,
  );
