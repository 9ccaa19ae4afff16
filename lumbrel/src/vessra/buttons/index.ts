export { Button } from "./Button";
export { FancyButton } from "./FancyButton";
export { ButtonType as FooterButtonType, FooterButton } from "./FooterButton";
export { FooterButtonPair } from "./FooterButtonPair";
export { NavigationButton } from "./NavigationButton";
export { SentenceButton } from "./SentenceButton";
export { TextButton } from "./TextButton";
