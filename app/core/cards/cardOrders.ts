import { maxBy } from "es-toolkit";
import type { CardOrdersFragment, NextCardFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import { CardOrderStatus } from "../schemaEnums";

export const CARD_ORDERS_FRAGMENT = gql<"CardOrdersFragment">`
  fragment CardOrdersFragment on User {
    id
    cardOrders {
      id
      addressCity
      addressLine1
      addressLine2
      addressPostalCode
      addressState
      orderDate
      shipDate
      status
      tracking
      card {
        id
        activationStatus
        brand
        lastFour
      }
      shippingMethod {
        orderCode
      }
      trackingScanEvents {
        date
        derivedStatus
        eventDescription
        exceptionDescription
        scanLocation {
          city
          countryCode
          postalCode
          stateOrProvinceCode
        }
      }
      user {
        id
        displayName
      }
    }
  }
`;

export type CardOrder = NonNullable<CardOrdersFragment["cardOrders"]>[number];
type ScanEvent = NonNullable<CardOrder["trackingScanEvents"]>[number];

const { PENDING, ORDERED, SHIPPED, DELIVERED, ACTIVATED } = CardOrderStatus;

/** The card is still to come. */
export const onItsWay: readonly CardOrderStatus[] = [PENDING, ORDERED, SHIPPED];

/** Nobody pays with the card yet. */
export const notActivated: readonly CardOrderStatus[] = [...onItsWay, DELIVERED];

/** Nothing went wrong with it. */
const live = [...notActivated, ACTIVATED];

/** The newest order that stands so. Of two from the same moment it is the one listed later. */
export const getMostRecentOrder = (
  orders: readonly CardOrder[] | null | undefined,
  statuses: readonly CardOrderStatus[] = live,
): CardOrder | undefined =>
  maxBy(
    (orders ?? []).filter(({ status }) => status && statuses.includes(status)).toReversed(),
    ({ orderDate }) => orderDate ?? 0,
  );

export const NEXT_CARD_FRAGMENT = gql<"NextCardFragment">`
  fragment NextCardFragment on User {
    id
    cardOrders {
      id
      status
      card {
        id
        deleted
      }
    }
  }
`;

/** Whether the holder gets another physical card in place of this one anyway: it is to come, or to be activated. */
export const hasNextCard = (holder: NextCardFragment | null | undefined, cardId: string): boolean =>
  !!holder?.cardOrders?.some(
    ({ card, status }) => status && notActivated.includes(status) && card?.id !== cardId && !card?.deleted,
  );

type Progress = {
  status?: CardOrderStatus | null;
  trackingScanEvents?: readonly ScanEvent[] | null;
  upsEnabled: boolean;
};

/** How far an order has come, for a bar of steps. The carrier's events make the steps finer. */
export function getSteps({ status, trackingScanEvents, upsEnabled }: Progress): { step: number; steps: number } {
  const isTracked = upsEnabled && !!trackingScanEvents?.length;
  const reached: { [status in CardOrderStatus]?: number } = isTracked
    ? { ORDERED: 2, SHIPPED: 5, DELIVERED: 6, ACTIVATED: 7 }
    : { ORDERED: 2, SHIPPED: 3, DELIVERED: 3, ACTIVATED: 4 };
  return { step: (status && reached[status]) ?? 1, steps: isTracked ? 7 : 4 };
}

/** What the carrier has said last. */
export const latestScanEvent = (events: readonly ScanEvent[]): ScanEvent | undefined =>
  maxBy([...events], ({ date }) => Date.parse(date ?? "") || 0);

/** What the screen of an order's way shows of it. */
export function shippingStatusOf(order: CardOrder | undefined) {
  const { addressCity, addressLine1, addressLine2, addressPostalCode, addressState } = order ?? {};
  return {
    addressCity: addressCity ?? "",
    addressLine1: addressLine1 ?? "",
    addressLine2: addressLine2 ?? "",
    addressPostalCode: addressPostalCode ?? "",
    addressState: addressState ?? "",
    orderCode: order?.shippingMethod?.orderCode ?? undefined,
    orderDate: order?.orderDate ?? undefined,
    shipDate: order?.shipDate ?? undefined,
    status: order?.status ?? undefined,
    tracking: order?.tracking ?? undefined,
    trackingScanEvents: order?.trackingScanEvents ?? undefined,
  };
}
