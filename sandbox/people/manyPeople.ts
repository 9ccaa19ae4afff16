/*
 * Generates any number of members for company 1, with names that depend only on their number, so
 * each run gives the same people.
 */
import { addPerson } from "../company/company";
import type { Size } from "../features";
import type { Store } from "../store";

const firstNames = ["Alma", "Bruno", "Cleo", "Dario", "Edda", "Felix", "Greer", "Hugo", "Iris", "Joris", "Kaya"];
const lastNames = ["Abbot", "Birch", "Croft", "Dunmore", "Eddowes", "Farrow", "Garnet", "Hollis", "Ingram", "Jarvis"];

const from = 10_000;

/** Fills the first company with as many people as are asked for. */
export function history(store: Store, { people = 0 }: Size) {
  for (let number = from; number < from + people; number += 1) {
    const firstName = firstNames[number % firstNames.length]!;
    // Moves on after every 11 first names: 10,000 gives Bruno Jarvis. Full names repeat after 110
    // people.
    const lastName = lastNames[Math.floor(number / firstNames.length) % lastNames.length]!;
    addPerson(store, [number, 1, "member", firstName, lastName, `person-${number}@harbourlane.test`]);
  }
}
