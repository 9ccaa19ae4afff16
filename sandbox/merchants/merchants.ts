/*
 * Keeps a fixed list of merchants and turns it into entities and into fields of purchases. seed
 * writes one MerchantData entity per merchant, numbered by its position in the list, and
 * merchantFields finds that entity again by counting the same way, so the order of the list ties
 * the two together. categoryOf goes the other way, from the name on a purchase back to the
 * category.
 */
import type { Types } from "~/generated/api";
import type { Store } from "../store";

/**
 * seed takes this apart by position, so the order counts, above all lat before lng: both are
 * numbers, and the types wouldn't notice a swap.
 */
type Place = [street: string, city: string, state: string, postalCode: string, lat: number, lng: number];
/**
 * Equal from and to leave a single price, as the 24_900 cents of hosting.
 */
type Merchant = { name: string; category: string; statementName: string; from: number; to: number; place?: Place };

/** Where the company buys, with the cents that a purchase costs there. Who has no place sells online. */
export const merchants = {
  hosting: {
    name: "Cloudmoor Hosting",
    category: "Software",
    statementName: "CLOUDMOOR*HOSTING 8004",
    from: 24_900,
    to: 24_900,
  },
  fonts: {
    name: "Inkwell Type Library",
    category: "Software",
    statementName: "INKWELL TYPE LIB",
    from: 4_900,
    to: 4_900,
  },
  footage: {
    name: "Reelbarn Footage",
    category: "Software",
    statementName: "REELBARN*FOOTAGE",
    from: 7_900,
    to: 7_900,
  },
  meetings: { name: "Huddlepost", category: "Software", statementName: "HUDDLEPOST.TEST/BILL", from: 3_600, to: 3_600 },
  coffee: {
    name: "Copper Gull Coffee",
    category: "Meals",
    statementName: "COPPER GULL COFFEE 02",
    from: 425,
    to: 2_980,
    place: ["12 Wharf St", "Portland", "ME", "04101", 43.6573, -70.2508],
  },
  lunch: {
    name: "Saltbox Kitchen",
    category: "Meals",
    statementName: "SALTBOX KITCHEN LLC",
    from: 1_450,
    to: 9_600,
    place: ["81 Fore St", "Portland", "ME", "04101", 43.6589, -70.2486],
  },
  catering: {
    name: "Long Table Catering",
    category: "Meals",
    statementName: "LONG TABLE CATERING",
    from: 18_450,
    to: 24_600,
  },
  rail: {
    name: "Coastline Rail",
    category: "Travel",
    statementName: "COASTLINE RAIL TKT",
    from: 2_900,
    to: 14_800,
    place: ["100 Thompsons Pt", "Portland", "ME", "04102", 43.6536, -70.291],
  },
  flights: {
    name: "Tern Airways",
    category: "Travel",
    statementName: "TERN AIRWAYS 0417733",
    from: 18_900,
    to: 61_200,
  },
  hotel: {
    name: "Lantern House Inn",
    category: "Travel",
    statementName: "LANTERN HOUSE INN",
    from: 14_900,
    to: 48_700,
    place: ["6 Beacon Rd", "Rockland", "ME", "04841", 44.1037, -69.1089],
  },
  taxi: { name: "Hopalong Cabs", category: "Travel", statementName: "HOPALONG CABS 55", from: 890, to: 4_300 },
  fuel: {
    name: "Pine Point Fuel",
    category: "Travel",
    statementName: "PINE POINT FUEL #3",
    from: 3_100,
    to: 7_800,
    place: ["240 Pine Point Rd", "Scarborough", "ME", "04074", 43.5537, -70.3517],
  },
  stationery: {
    name: "Fold & Quill",
    category: "Office supplies",
    statementName: "FOLD AND QUILL",
    from: 640,
    to: 8_700,
    place: ["33 Exchange St", "Portland", "ME", "04101", 43.6578, -70.2549],
  },
  props: {
    name: "Attic Props",
    category: "Props and rentals",
    statementName: "ATTIC PROPS RENTAL",
    from: 4_500,
    to: 38_000,
  },
  lights: {
    name: "Northbeam Rentals",
    category: "Props and rentals",
    statementName: "NORTHBEAM RENTALS INC",
    from: 22_000,
    to: 96_000,
  },
  printing: {
    name: "Broadsheet Print",
    category: "Advertising",
    statementName: "BROADSHEET PRINT CO",
    from: 3_800,
    to: 27_500,
  },
  beans: { name: "Hillside Roasters", category: "Meals", statementName: "HILLSIDE ROASTERS", from: 12_400, to: 31_000 },
} satisfies { [key: string]: Merchant };

/**
 * The list is checked with satisfies and not declared as an index type, so this is the union of
 * its own keys and a misspelt key doesn't compile.
 */
export type MerchantKey = keyof typeof merchants;

export function seed(store: Store) {
  // Typed as Merchant, each entry can be asked for its place, also those that are written without
  // one.
  for (const [index, { place }] of Object.values<Merchant>(merchants).entries()) {
    // Without a place all six are undefined. That does no harm, as the location below is null
    // then.
    const [merchantStreet1, merchantCity, merchantState, merchantPostalCode, lat, lng] = place ?? [];
    // Numbers start at 1: hosting gets 1 and coffee, the fifth, gets 5. A merchant put in the
    // middle moves the numbers of all that follow.
    store.entity("MerchantData", index + 1, {
      cardPresent: place !== undefined,
      merchantLocationData: place
        ? { merchantStreet1, merchantCity, merchantState, merchantPostalCode, merchantCoordinates: [{ lat, lng }] }
        : null,
    } as Types["MerchantData"]);
  }
}

/** What a purchase tells of its merchant. */
export function merchantFields(store: Store, key: MerchantKey): Types["Transaction"] {
  // The cleaned name must be the very name from the list, since categoryOf looks it up unchanged.
  const { name, statementName } = merchants[key];
  // Must count as seed does: coffee has index 4 and so the entity 5. The type of the key rules out
  // an index of -1.
  const merchantData = store.entity("MerchantData", Object.keys(merchants).indexOf(key) + 1);
  return { cleanedMerchantName: name, merchantName: statementName, merchantData };
}

/**
 * Reckoned once, when the module loads. The keys are of unknown type so that null and undefined
 * can be looked up too; like a name that isn't listed, they end in the empty category.
 */
const categories = new Map<unknown, string>(Object.values(merchants).map(({ name, category }) => [name, category]));

/** What somebody sells, by their name as purchases tell it. */
export const categoryOf = (cleanedMerchantName: string | null | undefined): string =>
  categories.get(cleanedMerchantName) ?? "";
