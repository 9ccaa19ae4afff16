import dayjs, { type Dayjs } from "dayjs";

type Order = {
  /** In seconds. */
  orderDate?: number;
  shipDate?: number;
  shippingMethod?: { shipTimeBusinessDaysMin: number | null; shipTimeBusinessDaysMax: number | null };
};

const isWeekend = (day: Dayjs) => day.day() === 0 || day.day() === 6;

/** Parcels rest on weekends. */
function addBusinessDays(from: Dayjs, days: number): Dayjs {
  let day = from;
  for (let left = days; left > 0; left -= isWeekend(day) ? 0 : 1) day = day.add(1, "day");
  return day;
}

/** The first and the last day on which a card may come, as far as that is known. */
export function getEstimatedArrival({ orderDate, shipDate, shippingMethod }: Order): string {
  if (!orderDate || !shipDate || !shippingMethod) return "Unknown";
  const { shipTimeBusinessDaysMin, shipTimeBusinessDaysMax } = shippingMethod;
  return [shipTimeBusinessDaysMin, shipTimeBusinessDaysMax]
    .map((days) => addBusinessDays(dayjs.unix(shipDate), days ?? 0).format("dddd, MMM D"))
    .join(" - ");
}
