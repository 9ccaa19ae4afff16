/*
 * Gathers one record per visit of how fields were filled in, and sends it when the component
 * unmounts. The record lives in a ref and is changed in place, by renders, effects and the
 * returned handlers alike, without causing a render. Nothing is sent for a visit on which none of
 * the handlers was called.
 */
import { useEffect, useRef } from "react";
import { ProductAnalytics } from "../../configuration/registries";
import { useFeatureAPM } from "../APMProvider";
import type { TagFieldModel } from "./tagFieldModels";
import type { TagSection } from "./useCustomTagSelectorData";

type Section = TagSection | "recentAndSuggested" | undefined;

const noCounts = {
  manualTagCount: 0,
  recentTagCount: 0,
  suggestedTagCount: 0,
  recentAndSuggestedTagCount: 0,
  manualNoteCount: 0,
  recentNoteCount: 0,
};

/**
 * One choice can raise two counts: a value both recent and suggested adds 1 to its own count and 1
 * to the manual one, but nothing to recentTagCount.
 */
const countedAs: Record<NonNullable<Section>, readonly (keyof typeof noCounts)[]> = {
  recent: ["recentTagCount"],
  suggested: ["suggestedTagCount"],
  recentAndSuggested: ["recentAndSuggestedTagCount", "manualTagCount"],
  other: ["manualTagCount"],
};

const incompleteIn = (fields: readonly TagFieldModel[]) => fields.filter(({ tag }) => !tag.isCompleted).length;

/** Tells, once the fields are left, how somebody has filled them in, and whether what they had chosen before has helped. */
export function useRecentsMonitoring(
  fields: readonly TagFieldModel[],
  { isOn, isOffered }: { isOn: boolean; isOffered: boolean },
) {
  const { APM } = useFeatureAPM();
  const start = useRef(Date.now());
  const hasActed = useRef(false);
  const incomplete = incompleteIn(fields);
  const record = useRef({
    ...noCounts,
    flagOn: isOn,
    startIncompleteCount: incomplete,
    endIncompleteCount: incomplete,
    completedEndTime: 0,
    screenEndTime: 0,
    useRecentsButtonPressed: false,
    useRecentsButtonVisible: false,
    requiredTags: fields.filter(({ tag }) => !tag.isRequired).length, // as the reports have always counted them
    totalTags: fields.length,
  }).current;
  record.flagOn = isOn;
  // Stays true once recents were offered, even after they are applied and the offer is gone.
  record.useRecentsButtonVisible ||= isOffered;

  // Rounds to tenths of a second: 12,340 ms becomes 12.3.
  const secondsSinceStart = () => Math.round((Date.now() - start.current) / 100) / 10;
  useEffect(() => {
    record.endIncompleteCount = incomplete;
    // Overwritten whenever the count returns to zero, so the last completion is the one reported.
    if (!incomplete) record.completedEndTime = secondsSinceStart();
  }, [incomplete]);
  useEffect(
    () => () => {
      // The cleanup comes from the first render, but it reads refs, so it sees the latest values.
      if (!hasActed.current) return;
      record.screenEndTime = secondsSinceStart();
      void APM.trackAction("Recent Transaction Tags", record);
      ProductAnalytics.track("Recent Transaction Tags", record);
    },
    [],
  );

  return {
    onSelectTag(section: Section) {
      hasActed.current = true;
      // A choice without a section, as for people, is counted as manual.
      for (const count of countedAs[section ?? "other"]) record[count] += 1;
      void APM.trackAction(`Select Tag from section: ${section ?? "people"}`);
      ProductAnalytics.track("Select Tag from section", { section });
    },
    onEnterNote(section: Section) {
      hasActed.current = true;
      record[section === "recent" ? "recentNoteCount" : "manualNoteCount"] += 1;
    },
    onClickUseRecents() {
      hasActed.current = true;
      record.useRecentsButtonPressed = true;
    },
  };
}
