/*
 * Gathers what the card form needs before it is mounted: the current user and, for an edit or a
 * copy, the original card. Until then an empty layout shows what the waiting query offers instead,
 * the user's query coming first.
 */
import { useQuery, useRecord } from "~/app/core/graphql";
import { CardFields, type CardFieldsProps } from "./CardFields";
import { CardFormLayout } from "./CardFormLayout";
import { CARD_FORM_CARD_EDIT_QUERY, CARD_FORM_DEFAULT_BUDGET_QUERY } from "./cardFormQueries";

export type CardFormProps = Omit<CardFieldsProps, "mode"> & {
  cardToEditId?: string;
  /** The new card takes this one's place: it begins with its settings, and may have its money. */
  cardToCloneId?: string;
};

/** Makes, copies or edits a virtual card. */
export function CardForm({ cardToEditId, cardToCloneId, ...props }: CardFormProps) {
  // If both ids are given, editing wins. With neither, the card query is skipped and the form
  // starts a new card.
  const cardId = cardToEditId ?? cardToCloneId ?? "";
  const viewer = useQuery(CARD_FORM_DEFAULT_BUDGET_QUERY);
  const { record: original, instead } = useRecord(CARD_FORM_CARD_EDIT_QUERY, "Card", {
    variables: { cardId },
    skip: !cardId,
    isLoadedOnce: true,
  });
  const { currentUser } = viewer.data ?? {};
  const isEdited = !!cardToEditId;
  // `CardFields` takes its first draft from the original only once, so it must not mount before
  // that card is there.
  if (currentUser && (original || !cardId)) {
    return <CardFields {...props} mode={{ viewer: currentUser, original, isEdited }} />;
  }
  return (
    <CardFormLayout {...props} isEdited={isEdited}>
      {currentUser ? instead : viewer.instead}
    </CardFormLayout>
  );
}

type CardEditScreenProps = { cardId: string; onChangeCardHolder?(): void };

export const CardEditScreen = ({ cardId, ...props }: CardEditScreenProps) => (
  <CardForm {...props} cardToEditId={cardId} />
);
