/** How people decide about money. */

export { DecisionNote } from "./DecisionNote";
export { ConfirmButton, DecisionButton, DecisionSheet } from "./DecisionSheet";
