/*
 * Shows the sentence buttons enabled and disabled, with Action in two themes at once.
 */
import { Page } from "~/lumbrel/stories/Page";
import { testDarkTheme } from "../../../theme/defaultThemes/defaultThemes";
import { ThemeProvider } from "../../../theme/theme";
import { SentenceButton } from "../SentenceButton";

export default { title: "Vessra/Sentence Buttons" };

/**
 * Rendered twice by the story below, once under the surrounding theme and once under the dark one.
 * The disabled label is the one to compare: it uses actionSoft in light mode and
 * invertedActionSelected in dark mode.
 */
const Actions = () => (
  <Page ground="background">
    <SentenceButton.Action>(tap to reveal)</SentenceButton.Action>
    <SentenceButton.Action disabled>(tap to reveal)</SentenceButton.Action>
  </Page>
);

/** The lower half is always dark. */
export const _Action = () => (
  <Page>
    <Actions />
    <ThemeProvider theme={testDarkTheme}>
      <Actions />
    </ThemeProvider>
  </Page>
);

export const _Neutral = () => (
  <Page>
    <SentenceButton.Neutral>Log in with a different account?</SentenceButton.Neutral>
    <SentenceButton.Neutral disabled>Log in with a different account?</SentenceButton.Neutral>
  </Page>
);

export const _Danger = () => (
  <Page>
    <SentenceButton.Danger>Delete budget</SentenceButton.Danger>
    <SentenceButton.Danger disabled>Delete budget</SentenceButton.Danger>
  </Page>
);
