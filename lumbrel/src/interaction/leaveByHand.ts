let isLeaving = false;

/**
 * Runs what the arrow or the cross of a bar does. Whatever closes a screen meanwhile asks first what becomes of what was
 * typed there: a form that has saved it closes by itself, without a word.
 */
export function leaveByHand(leave: () => void): void {
  isLeaving = true;
  try {
    leave();
  } finally {
    isLeaving = false;
  }
}

export const isLeftByHand = () => isLeaving;
