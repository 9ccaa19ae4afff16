/*
 * Displays the restriction banners for a set of made-up people. Most of them pass through the real
 * restrictionsOf, so the stories show the texts and the ranking that the app would give; only the
 * single card banner gets its title directly.
 */
import { Page } from "~/lumbrel/stories/Page";
import { CoreApp } from "../../testing/CoreApp";
import { DemoCoreApp } from "../../testing/DemoCoreApp";
import { CardFrozenBanner } from "../CardFrozenBanner";
import { GravestRestriction } from "../RestrictionBanners";
import { restrictionsOf } from "../useRestrictionBannersQuery";

export default { title: "Zathen/Banner Widget" };

type Person = NonNullable<Parameters<typeof restrictionsOf>[0]>;

/**
 * Nothing restricts this person, so each variation below shows the effect of just the fields it
 * changes.
 */
const member: Person = {
  id: "1",
  frozen: false,
  frozenReason: null,
  primaryRole: "MEMBER",
  cardsFrozenByPolicy: [],
  company: null,
};
/**
 * The role has to be an administrator's, since restrictionsOf ignores the company of anybody else
 * and no banner would appear.
 */
const administratorOf = (status: string, frozenReason: string | null): Person => ({
  ...member,
  primaryRole: "ADMIN",
  company: { id: "1", status, frozenReason },
});
const physical = { id: "1", name: "Mina's card", type: "PHYSICAL" } as const;
const advertising = { id: "2", name: "Advertising", type: "VIRTUAL" } as const;

/**
 * Two frozen cards give a count, a physical one is called "physical", and a virtual one goes by
 * its name.
 */
const people: Person[] = [
  administratorOf("closed", null),
  administratorOf("frozen", "OVERDUE_BALANCE"),
  { ...member, frozen: true },
  { ...member, frozen: true, frozenReason: "OUT_OF_POLICY_COMPLIANCE" },
  { ...member, cardsFrozenByPolicy: [physical, advertising] },
  { ...member, cardsFrozenByPolicy: [physical] },
  { ...member, cardsFrozenByPolicy: [advertising] },
];

export const FrozenCard = () => (
  <CoreApp>
    <Page ground="surfaceBasePaper">
      <CardFrozenBanner cardTitle="Your Advertising card is frozen. To unfreeze your card, complete your transactions." />
    </Page>
  </CoreApp>
);

/** What each of these people reads above the titles of the main pages. */
export const _Default = () => (
  <DemoCoreApp>
    <Page ground="surfaceBasePaper">
      {people.map((person, index) => (
        <GravestRestriction key={String(index)} {...restrictionsOf(person)} tellsOfCards />
      ))}
    </Page>
  </DemoCoreApp>
);
