/*
 * Lists the contextual banner in its four variants, then with its optional parts left out in
 * different combinations, all in one scrolling page.
 */
import type { ComponentProps } from "react";
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { Page } from "~/lumbrel/stories/Page";
import { ContextualBanner } from "../ContextualBanner";

export default { title: "Orvane/patterns/Contextual Banner" };

const text = "Body copy for your banner goes here. Body copy for your banner goes here.";
const onClose = logPress;
const actionButton = { title: "Learn more", onPress: logPress };

/**
 * The title or text of a banner tells which parts it lacks. An entry without `variant` is an
 * "Info" one. The error gets an `onClose` like its neighbours, yet shows no close button.
 */
const banners: ComponentProps<typeof ContextualBanner>[] = [
  { title: "Info", text, onClose, actionButton },
  { variant: "Warning", title: "Warning", text, onClose, actionButton },
  { variant: "Error", title: "Error", text, onClose, actionButton },
  { variant: "Success", title: "Success", text, onClose, actionButton },
  { title: "Hidden icon", text, onClose, actionButton, hideIcon: true },
  { title: "Hidden close button", text, actionButton },
  { title: "Hidden close button and action button", text },
  { title: "Hidden icon and close button", text, actionButton, hideIcon: true },
  { title: "Hidden icon, close button and action button", text, hideIcon: true },
  { text: `Hidden title. ${text}`, onClose, actionButton },
  { text: `Hidden title and action button. ${text}`, onClose },
  { text: `Hidden title and close button. ${text}`, actionButton },
  { text: `Hidden title, close button and action button. ${text}` },
  { text: `Hidden title, close button and icon. ${text}`, actionButton, hideIcon: true },
  { text: `Everything hideable is hidden. ${text}`, hideIcon: true },
];

/**
 * The key needs both title and text: the titled banners share one text, and the untitled ones
 * would all have "undefined" as their title.
 */
export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ScrollView contentContainerStyle={{ gap: 32, padding: 16 }}>
      {banners.map((banner) => (
        <ContextualBanner key={`${banner.title} ${banner.text}`} {...banner} />
      ))}
    </ScrollView>
  </Page>
);
