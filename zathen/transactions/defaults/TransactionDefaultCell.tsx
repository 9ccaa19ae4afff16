/*
 * Shows one custom field with somebody's default values and lets them choose others. A tap opens
 * the selector with the current values and a callback from useSaveDefault. That callback saves or
 * removes the default, has the list fetched again and settles the promise that the selector waits
 * for.
 */
import { ToastType, useShowToast } from "~/app/core/alerts";
import { openScreen } from "~/app/core/navigation";
import type { TagCallback } from "~/app/core/tags";
import { TagCellFragmentToModel } from "~/app/core/tags";
import type { DefaultTagValuesFragment } from "~/generated/api";
import { ListItem, NavArrowMode, StyledText, useTheme } from "~/lumbrel/src";
import { useDeleteUserDefaultTag, useSetUserDefaultTagPrompt, useSetUserDefaultTagValue } from "./defaultTagMutations";

export type DefaultTagValue = NonNullable<DefaultTagValuesFragment["defaultTagValues"]>[number];

type TransactionDefaultCellProps = {
  tagInfo: DefaultTagValue;
  userId: string;
  refetch?(): void;
};

/** A custom field with what somebody's new purchases begin with in it. */
export function TransactionDefaultCell({
  tagInfo: { tagType, tagValues },
  userId,
  refetch,
}: TransactionDefaultCellProps) {
  const { colors } = useTheme();
  const values = (tagValues ?? []).map(TagCellFragmentToModel);
  // Without values the cell invites to choose one. A field for several values shows the first two:
  // "Film", "Travel" and "Food" give "Film, Travel...". Other fields show just the first.
  const [first = "Choose one", second] = values.map(({ value }) => value);
  const tagTypeId = tagType?.id ?? "";
  const save = useSaveDefault(userId, refetch);
  return (
    <ListItem.Normal
      testID={tagTypeId}
      title={<StyledText.LabelSmall>{tagType?.name}</StyledText.LabelSmall>}
      value={
        <StyledText.BodyMedium color={values.length ? colors.basic : colors.neutral} numberOfLines={1}>
          {tagType?.multiSelect && second ? `${first}, ${second}...` : first}
        </StyledText.BodyMedium>
      }
      navArrowMode={NavArrowMode.VisibleWithValue}
      onPress={() => openScreen("CustomTagSelector", { tagTypeId, currentTagValues: values, callback: save })}
    />
  );
}

/** A promise that the selector waits for. It says itself what went wrong, and so does the selector. */
function useSaveDefault(userId: string, refetch?: () => void): TagCallback {
  const showToast = useShowToast();
  const [setValue] = useSetUserDefaultTagValue();
  const [setPrompt] = useSetUserDefaultTagPrompt();
  const [remove] = useDeleteUserDefaultTag();

  // Only the first assignment counts, as the selector was opened for a single field.
  return ({ tagValueAssignments: [assignment] }) =>
    new Promise((resolve, reject) => {
      // Nothing was assigned, so there is nothing to send, and the selector may close as after a
      // success.
      if (!assignment) return resolve(true);
      const { tagTypeId } = assignment;
      const tagValueIds = assignment.tagValueIds ?? [];
      // Takes the verb for the message first and gives back the failure handler. Rejecting lets
      // the selector know as well, so it does not wait forever.
      const fail = (done: string) => (error: Error) => {
        showToast({
          text: `Your transaction default could not be ${done}. Please try again later.`,
          type: ToastType.ERROR,
        });
        reject(error);
      };
      const succeed = () => resolve(true);
      // Starts the refetch, if there is one, and goes on without waiting for it.
      const afterRefetch = (goOn: () => void) => () => {
        refetch?.();
        goOn();
      };
      // An empty choice means that the default should go, which has a mutation of its own. The
      // prompt setting is left as it is.
      if (!tagValueIds.length) {
        remove({ tagTypeId, userId }, { onSuccess: afterRefetch(succeed), onFailure: fail("removed") });
        return;
      }
      const onFailure = fail("saved");
      // The second step of saving: it runs only once the value is stored, and the promise resolves
      // only after both have succeeded.
      const askNoMore = () => setPrompt({ tagTypeId, doPrompt: false, userId }, { onSuccess: succeed, onFailure });
      setValue({ tagTypeId, tagValueIds, userId }, { onSuccess: afterRefetch(askNoMore), onFailure });
    });
}
