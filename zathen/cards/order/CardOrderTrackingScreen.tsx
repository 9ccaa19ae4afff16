/*
 * Shows the tracking number of one card order and opens the carrier's page for it. The order is
 * loaded by id; as long as it or its number is missing, the button stays disabled. Pressing it
 * closes this screen before the browser opens.
 */
import { sites } from "~/app/configuration/settings";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { gql, useRecord } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { FooterButton, FooterButtonType, TextInputField } from "~/lumbrel/src";
import { open } from "~/platform/links";

/**
 * A node can be of various types, so tracking is asked for in a fragment that applies to a
 * CardOrder.
 */
export const GET_CARD_ORDER_TRACKING_QUERY = gql<"GetCardOrderTrackingQuery">`
  query GetCardOrderTrackingQuery($cardOrderId: ID!) {
    cardOrder: node(id: $cardOrderId) {
      id
      ... on CardOrder {
        tracking
      }
    }
  }
`;

/**
 * URLSearchParams escapes the values, so a number typed as "1Z 9" goes out as tracknum=1Z+9 and
 * the slash in requester as %2F.
 */
const trackingPage = (number: string) =>
  `https://${sites.carrier}/track?${new URLSearchParams({ loc: "en_US", tracknum: number, requester: "WT/trackdetails" })}`;

/** Leads to the carrier's own page about a card that is on its way. */
export function CardOrderTrackingScreen({ cardOrderId }: { cardOrderId: string }) {
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const { record: order, instead } = useRecord(GET_CARD_ORDER_TRACKING_QUERY, "CardOrder", {
    variables: { cardOrderId },
  });
  // Covers an order that is still loading as well as one without a number; the empty string is
  // what disables the button.
  const tracking = order?.tracking ?? "";
  const followParcel = () => {
    // Comes first, so that whoever returns from the browser is back where they started, and a
    // failure toast appears there too.
    goBack();
    open(trackingPage(tracking)).catch(() =>
      showToast({ text: "There was a problem with your tracking number.", type: ToastType.ERROR }),
    );
  };
  return (
    <FormScreen
      header={<SubPageHeader title="Order tracking" modal navigationDismiss={goBack} />}
      footer={
        <FooterButton
          type={FooterButtonType.ACTION}
          label="Continue to shipping website"
          disabled={!tracking}
          onPress={followParcel}
        />
      }
    >
      {!order ? (
        instead
      ) : (
        <TextInputField.Standard
          label="Tracking number"
          placeholder="Tracking number"
          value={tracking}
          editable={false}
        />
      )}
    </FormScreen>
  );
}
