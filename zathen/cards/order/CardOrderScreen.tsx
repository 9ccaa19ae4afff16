import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { CardOrderForm, type CardOrderFormProps } from "./CardOrderForm";

const CARD_ORDER_USER_FRAGMENT = gql<"CardOrderUserFragment">`
  fragment CardOrderUserFragment on User {
    id
    displayName
    allCards(first: 10, materialTypes: [PHYSICAL]) {
      edges {
        node {
          id
          activationStatus
          frozen
          frozenReason
        }
      }
    }
  }
`;

export const GET_USER_CARD_ORDER_QUERY = gql<"GetUserCardOrderQuery">`
  query GetUserCardOrderQuery($userId: ID!, $isForSomebody: Boolean!) {
    currentUser {
      id
      ...CardOrderUserFragment
    }
    user: node(id: $userId) @include(if: $isForSomebody) {
      id
      ...CardOrderUserFragment
    }
  }
  ${CARD_ORDER_USER_FRAGMENT}
`;

type CardOrderScreenProps = Omit<CardOrderFormProps, "holder" | "isPreselected"> & {
  /** The order is for this person, and for nobody else. */
  preselectedPersonId?: string;
};

/** Orders physical cards: one for somebody themselves, or for others. */
export function CardOrderScreen({ preselectedPersonId: userId = "", ...order }: CardOrderScreenProps) {
  const { goBack } = useCoreNavigation();
  const isForSomebody = userId !== "";
  const { record, instead, data } = useRecord(GET_USER_CARD_ORDER_QUERY, "User", {
    variables: { userId, isForSomebody },
    needs: ["allCards"],
  });
  const holder = isForSomebody ? record : data?.currentUser;
  if (holder) {
    // The key makes React build a new form when the person changes, so that nothing entered for
    // one carries over to another.
    return <CardOrderForm {...order} key={userId} holder={holder} isPreselected={isForSomebody} />;
  }
  // An order within a dispute gets no header here, even while it is loading.
  return (
    <>
      {!order.isDispute && <SubPageHeader modal navigationDismiss={goBack} />}
      {instead}
    </>
  );
}
