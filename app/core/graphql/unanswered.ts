/** For a change whose answer got lost: it may have been made. */
export const unanswered = {
  title: "Did that work?",
  message:
    "The connection was lost before our servers answered. Check whether your change is there before you try again.",
};
