/*
 * Shows five tabs with labels of different lengths: one has a badge with a large count, one a
 * badge in a colour of its own, and the other three have none. Without `badgeCount` the bar draws
 * no badge.
 */
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { CorvenaTab, CorvenaTabView } from "../CorvenaTabView";

export default { title: "Pellion/CorvenaTabView" };

const page = (words: string) => <Text.BodyStandard style={{ padding: 24 }}>{words}</Text.BodyStandard>;

export const WithBadges = () => (
  <CorvenaTabView>
    <CorvenaTab tabLabel="Needs review" badgeCount={120}>
      {page("Everything that waits for an answer")}
    </CorvenaTab>
    <CorvenaTab tabLabel="Approved">{page("Approved")}</CorvenaTab>
    <CorvenaTab tabLabel="Denied" badgeCount={3} badgeColor="#1f7ae0">
      {page("Denied")}
    </CorvenaTab>
    <CorvenaTab tabLabel="Waiting for the bank">{page("On their way")}</CorvenaTab>
    <CorvenaTab tabLabel="Everything">{page("Everything")}</CorvenaTab>
  </CorvenaTabView>
);
