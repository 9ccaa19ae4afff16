import { useQuery } from "~/app/core/graphql";
import { LoadingIndicator, ZeroState } from "~/lumbrel/src";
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
  const cardId = cardToEditId ?? cardToCloneId ?? "";
  const viewer = useQuery(CARD_FORM_DEFAULT_BUDGET_QUERY);
  const card = useQuery(CARD_FORM_CARD_EDIT_QUERY, {
    variables: { cardId },
    skip: !cardId,
    fetchPolicy: "no-cache",
    isLoadedOnce: true,
  });
  const { currentUser } = viewer.data ?? {};
  const original = card.data?.card && "fundType" in card.data.card ? card.data.card : undefined;
  const isEdited = !!cardToEditId;
  if (currentUser && (original || !cardId)) {
    return <CardFields {...props} mode={{ viewer: currentUser, original, isEdited }} />;
  }
  const Failure = viewer.ErrorComponent ?? card.ErrorComponent ?? ZeroState.Error;
  return (
    <CardFormLayout {...props} isEdited={isEdited}>
      {viewer.loading || card.loading ? <LoadingIndicator size="large" /> : <Failure />}
    </CardFormLayout>
  );
}

type CardEditScreenProps = { cardId: string; onChangeCardHolder?(): void };

export const CardEditScreen = ({ cardId, ...props }: CardEditScreenProps) => (
  <CardForm {...props} cardToEditId={cardId} />
);
