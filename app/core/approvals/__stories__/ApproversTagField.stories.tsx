/*
 * Puts the approval views on screen with made-up reviewers, one section for each state an approval
 * can be shown in here. Two builders make the reviewers, `samples` pairs them with titles, and
 * `_Default` walks through the whole list. `Chain` takes one sample by its index, so the order of
 * the list matters.
 */
import { ScrollView } from "react-native";
import { TagSectionHeader } from "../../tags/TagSectionHeader";
import { CoreApp } from "../../testing/CoreApp";
import { ApproversTagField } from "../ApproversTagField";
import { ApproversView } from "../ApproversView";
import type { Reviewer } from "../reviewers";

export default { title: "Pellion/Approvers" };

/**
 * The name doubles as the id, which is how `currentUserId` can be given as a name and turn that
 * reviewer into "You".
 */
const person = (displayName: string) => ({ id: displayName, displayName });
/**
 * `reviewedAt` is a number, so `decisionDate` reads it as seconds. All decisions share the same
 * moment.
 */
const decided = (status: string, approverType: string, name: string): Reviewer => ({
  status,
  approverType,
  user: person(name),
  reviewedAt: 1_709_650_800,
});
/**
 * Without names the list is null. One name goes into the title, several go below it.
 */
const waiting = (approverType: string, ...eligible: string[]): Reviewer => ({
  status: "WAITING",
  approverType,
  eligibleReviewers: eligible.length ? eligible.map(person) : null,
});

const owner = decided("APPROVED", "BUDGET_OWNER", "Mina Osei");
/**
 * Titles serve as React keys and must differ. New samples go after the fifth, or `Chain` shows
 * another one.
 */
const samples: [title: string, reviewers: Reviewer[], isApproved?: boolean][] = [
  ["Nobody knows who decides", [waiting("BUDGET_OWNER")]],
  ["One person can decide", [waiting("MANAGER", "Tomas Reyk")]],
  ["Any of five can decide", [waiting("BUDGET_OWNER", "Ada", "Bo", "Cy", "Dee", "Eva")]],
  ["Half way", [owner, waiting("ADMIN", "Ada", "Bo", "Cy", "Dee")]],
  ["Two of three were enough", [owner, decided("APPROVED", "ADMIN", "Ada Nord"), waiting("BOOKKEEPER")], true],
  ["Denied", [owner, decided("DENIED", "ADMIN", "Ada Nord"), waiting("BOOKKEEPER")]],
];

/** Summaries open and close. */
export const _Default = () => (
  <CoreApp>
    <ScrollView>
      {samples.map(([title, reviewers, isApproved]) => (
        <TagSectionHeader key={title} title={title}>
          <ApproversTagField reviewers={reviewers} isApproved={isApproved} currentUserId="Ada Nord" />
        </TagSectionHeader>
      ))}
    </ScrollView>
  </CoreApp>
);

/** As a header opens it. */
export const Chain = () => <ApproversView reviewers={samples[4]![1]} currentUserId="Ada Nord" />;
