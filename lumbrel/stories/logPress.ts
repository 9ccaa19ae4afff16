/** For handlers that a story has no use for: the gallery lists what is logged. */
export const logPress = () => console.log("Pressed!");
