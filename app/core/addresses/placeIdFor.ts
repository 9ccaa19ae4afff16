import type { PickedPlace } from "./AddressInputField";

const parts = ["street1", "city", "state", "zipCode"] as const;

/** The id of the place that was picked last, if the address still is that place's. */
export const placeIdFor = (
  address: Pick<PickedPlace, (typeof parts)[number]>,
  place: Partial<PickedPlace> | undefined,
): string | undefined =>
  parts.every((part) => place?.[part]?.trim() === address[part].trim()) ? place?.googlePlaceId || undefined : undefined;
