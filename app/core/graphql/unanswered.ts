/**
 * For a change whose answer got lost: it may have been made. Where somebody must look at something else than they would by
 * themselves, the mutation's context has words of its own, its `doubt`.
 */
export const unanswered = {
  title: "Did that work?",
  message:
    "The connection was lost before our servers answered. Check whether your change is there before you try again.",
};
