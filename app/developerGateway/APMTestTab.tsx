/*
 * Draws a page on which a developer calls the APM functions by hand, with a text and metadata that
 * can be edited first. The tab asks for the user's id and hands it to the three sections, which
 * need it just for the console address they copy. Each section keeps its own state, so metadata
 * changed in one leaves the others alone. The metadata itself is edited on another screen, which
 * gets the object and its setter as parameters.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { FieldSection } from "~/lumbrel/src/vessra/fields/FieldSection";
import { SelectionField } from "~/lumbrel/src/vessra/fields/SelectionField";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { SegmentedControl } from "~/lumbrel/src/vessra/inputs/SegmentedControl";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { createVessraThemedStyles } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { copyToClipboard } from "~/platform/clipboard";
import { useFeatureAPM } from "../core/APMProvider";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { openScreen } from "../core/navigation/openScreen";
import { type ConsolePage, consoleLink } from "./consoleLink";
import type { EditableObject } from "./ObjectEditor";

const APM_TEST_TAB_QUERY = gql<"APMTestTabQuery">`
  query APMTestTabQuery {
    currentUser {
      id
    }
  }
`;

/**
 * The control works with positions and the rest with names, so this list links the two. The const
 * assertion keeps the names as literal types, which lets a level pick both its color and its
 * method of APM.log.
 */
const levels = (["error", "warn", "info", "debug"] as const).map((level) => ({
  id: level,
  label: level,
  value: level,
}));

/**
 * Looked up by level for the button's background, so a level added above needs an entry here too.
 */
const levelColors = {
  error: "rgb(227, 85, 76)",
  warn: "rgb(237, 179, 89)",
  info: "rgb(155, 204, 228)",
  debug: "rgb(196, 196, 196)",
};

/** Sends logs, actions and spans of one's own to the monitoring service. */
export function APMTestTab() {
  const { data } = useQuery(APM_TEST_TAB_QUERY);
  // The sections are drawn before the query has answered, with an empty id, and get the real one
  // when it arrives.
  const userId = data?.currentUser?.id ?? "";
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <Logging userId={userId} />
      <Actions userId={userId} />
      <Spans userId={userId} />
    </ScrollView>
  );
}

type SectionProps = { userId: string };

/**
 * The chosen level decides the method that is called as well as the look of the button. Position
 * 1, for example, is "warn": the label reads APM.log.warn, the background is that level's color
 * and the text is black, since only "error" has white text.
 */
function Logging({ userId }: SectionProps) {
  const { colors } = useTheme();
  const { APM } = useFeatureAPM();
  const [index, setIndex] = useState(0);
  const [content, setContent] = useState("this is an custom log");
  const [metadata, setMetadata] = useState<EditableObject>({ alertType: "NUDGE_ALERT" });
  // The assertion holds because the index starts at 0 and then changes only to a position reported
  // by the control, which is given this same list.
  const level = levels[index]!.value;
  return (
    <FieldSection title="Logging">
      <CopyButton page="log" userId={userId} />
      <SegmentedControl segments={levels} selectedSegment={index} onSegmentChange={(_, chosen) => setIndex(chosen)} />
      <TextInputField.Standard label="Content" value={content} onChangeText={setContent} />
      <MetadataField label="Metadata" object={metadata} setObject={setMetadata} />
      <Buttons>
        <FooterButton
          accessibilityLabel="Press APM.log"
          label={
            <Text.ButtonLabel color={level === "error" ? colors.textWhite : colors.textBlack}>
              {`APM.log.${level}`}
            </Text.ButtonLabel>
          }
          backgroundColorActive={levelColors[level]}
          ignoreSafeArea
          onPress={() => void APM.log[level](content, metadata)}
          style={{ flex: 1, borderRadius: 24 }}
        />
      </Buttons>
    </FieldSection>
  );
}

/**
 * Name and metadata are read when the button is pressed, so each press sends what the fields hold
 * at that moment. Nothing on the page changes afterwards.
 */
function Actions({ userId }: SectionProps) {
  const { APM } = useFeatureAPM();
  const [name, setName] = useState("this is an action");
  const [metadata, setMetadata] = useState<EditableObject>({ pamentAmount: 1299 });
  return (
    <FieldSection title="Actions">
      <CopyButton page="RUM" userId={userId} />
      <TextInputField.Standard label="Action name" value={name} onChangeText={setName} />
      <MetadataField label="Metadata" object={metadata} setObject={setMetadata} />
      <Buttons>
        <CommonButton.ActionEmphasis
          accessibilityLabel="Press APM.trackAction"
          onPress={() => void APM.trackAction(name, metadata)}
        >
          APM.trackAction
        </CommonButton.ActionEmphasis>
      </Buttons>
    </FieldSection>
  );
}

/**
 * Stopping doesn't call APM from the button. It clears the state, and the cleanup of the effect,
 * which still holds the former promise, waits for the id and passes it to stopSpan. Leaving the
 * tab runs the same cleanup, so a span that was never stopped by hand ends by the same path.
 */
function Spans({ userId }: SectionProps) {
  const { APM } = useFeatureAPM();
  const [resource, setResource] = useState("this is a span");
  const [metadata, setMetadata] = useState<EditableObject>({ fileSize: 405000 });
  // Holds the promise of the span's id and not the id itself, so the start button is disabled and
  // the stop button enabled without waiting for the id. Undefined means that no span is running,
  // which keeps it to one at a time.
  const [span, setSpan] = useState<Promise<string>>();

  // A span ends when it is let go of, and with the tab at the latest.
  useEffect(() => () => void span?.then((id) => APM.stopSpan(id)), [span, APM]);

  return (
    <FieldSection title="Spans">
      <CopyButton page="trace" userId={userId} />
      <TextInputField.Standard label="Resource" value={resource} onChangeText={setResource} />
      <MetadataField label="METADATA" object={metadata} setObject={setMetadata} />
      <Buttons>
        <CommonButton.ActionEmphasis
          accessibilityLabel="Press APM.startSpan"
          disabled={span !== undefined}
          onPress={() => setSpan(APM.startSpan(resource, metadata))}
        >
          APM.startSpan
        </CommonButton.ActionEmphasis>
        <CommonButton.ActionEmphasis
          accessibilityLabel="Press APM.stopSpan"
          disabled={span === undefined}
          onPress={() => setSpan(undefined)}
        >
          APM.stopSpan
        </CommonButton.ActionEmphasis>
      </Buttons>
    </FieldSection>
  );
}

type MetadataProps = { label: string; object: EditableObject; setObject(object: EditableObject): void };

/**
 * All but the label goes to the editor as the screen's parameters, so the names object and
 * setObject are part of what that screen receives. The field shows the object as JSON, such as
 * {"fileSize":405000}, and changes once the editor calls the setter.
 */
function MetadataField({ label, ...parameters }: MetadataProps) {
  return (
    <SelectionField
      label={label}
      value={JSON.stringify(parameters.object)}
      onPress={() => openScreen("ObjectEditor", parameters)}
    />
  );
}

/**
 * The page both chooses the address and names the button, so "RUM" gives "Copy RUM URL". A copy
 * that fails is dropped silently, which keeps the rejection from going unhandled.
 */
const CopyButton = ({ page, userId }: SectionProps & { page: ConsolePage }) => (
  <CommonButton.Action onPress={() => void copyToClipboard(consoleLink(page, userId)).catch(() => {})}>
    {`Copy ${page} URL`}
  </CommonButton.Action>
);

/**
 * The styles come from a hook, so they are fetched while this component renders. By then the
 * constant below has been set, which is why it may be declared after its use.
 */
const Buttons = ({ children }: PropsWithChildren) => <View style={useStyles().buttons}>{children}</View>;

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  buttons: { flexDirection: "row", justifyContent: "center", gap: spacing.defaultMargin, padding: spacing.largeMargin },
}));
