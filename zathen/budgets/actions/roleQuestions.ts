import type { Question } from "~/app/core/alerts";

/** What changes for members whose role changes. */
export const roleQuestions = {
  promote: {
    title: "Promote to owner",
    text: "Selected members will be able to add and remove members, other owners, and their funds.",
    answer: "Promote",
  },
  demote: {
    title: "Demote to member",
    text: "Selected members will no longer be able to add and remove members, other owners, and their funds.",
    answer: "Demote",
  },
} satisfies Record<string, Question>;
