/*
 * Turns a purchase's status data into a tag, a plain text or nothing. A feature flag, read by
 * `StatusTagSource` and handed down by context, decides whether the backend's mark or one reckoned
 * here is taken. `Mark` then chooses the form from the mark and from where it is shown.
 */
import { createContext, type PropsWithChildren, use } from "react";
import { StyleSheet } from "react-native";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";
import { HelpIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/HelpIcon";
import { useTextStyles } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { Line } from "~/platform/plain";
import { useFeatureFlags } from "../featureFlags/useFeatureFlags";
import { openScreen } from "../navigation/openScreen";
import { backendMark, reckonedMark, type StatusMark } from "./statusMarks";
import type { TransactionStatusTagModel } from "./statusTag";

/**
 * Undefined means that no `StatusTagSource` stands above, which is not the same as false, where
 * one does and the flag is off.
 */
const IsFromBackend = createContext<boolean | undefined>(undefined);

/** Asks once, for all status tags inside, whether the backend works them out. A list would otherwise be drawn twice. */
export function StatusTagSource({ children }: PropsWithChildren) {
  const { flags } = useFeatureFlags({ mobileStatusTagsBackend: false });
  // The fallback keeps undefined out of the context. A tag that found undefined inside its own
  // source would wrap itself again without end.
  return <IsFromBackend value={flags.mobileStatusTagsBackend ?? false}>{children}</IsFromBackend>;
}

type TransactionStatusTagProps = {
  data?: TransactionStatusTagModel | null;
  currentUserId?: string;
  /** Disputes can be asked what they mean. */
  showTooltip?: boolean;
  /** A purchase's own page says also in a tag what lists say in plain text. */
  isDetailsPage?: boolean;
};

/** Where a purchase stands. */
export function TransactionStatusTag(props: TransactionStatusTagProps) {
  const isFromBackend = use(IsFromBackend);
  // A tag that stands alone brings its own source. The inner copy reads a boolean there and goes
  // on below.
  if (isFromBackend === undefined) {
    return (
      <StatusTagSource>
        <TransactionStatusTag {...props} />
      </StatusTagSource>
    );
  }
  const { data, currentUserId, isDetailsPage = false } = props;
  if (!data) return null;
  // With the flag on, data that carries no `statusTag` is still reckoned here.
  const mark =
    isFromBackend && data.statusTag
      ? backendMark(data)
      : reckonedMark(data, { isOwn: currentUserId === data.userId, isDetailsPage });
  return mark ? <Mark mark={mark} isDetailsPage={isDetailsPage} showTooltip={props.showTooltip} /> : null;
}

type MarkProps = { mark: StatusMark; isDetailsPage: boolean; showTooltip?: boolean };

function Mark({ mark: { text, kind, outline, isQuiet, explanation }, isDetailsPage, showTooltip }: MarkProps) {
  const { bodySmall } = useTextStyles();
  // A mark without a `kind` is plain text everywhere, while a quiet one is plain in lists and a
  // tag on the details page.
  if (!kind || (isQuiet && !isDetailsPage)) {
    return (
      <Line isSingle style={bodySmall}>
        {text}
      </Line>
    );
  }
  const StatusTag = Tag[kind];
  const tag = <StatusTag text={text} outline={outline} />;
  // `explanation` is the name of the screen that a press opens, so without it there is nothing to
  // press.
  if (!showTooltip || !explanation) return tag;
  return (
    <Touchable onPress={() => openScreen(explanation)} style={styles.explained}>
      {tag}
      <HelpIcon size={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ explained: { flexDirection: "row", gap: 5 } });
