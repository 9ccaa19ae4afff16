/*
 * Renders the banner for somebody with two card orders and looks for the date and the news of the
 * right one.
 */
import { test } from "vitest";
import type { CardOrdersFragment } from "~/generated/api";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { shown } from "~/testing/screen";
import { NewCardBanner } from "./NewCardBanner";

/**
 * Noon without a zone is local time, which keeps the day the same when it is shown. Dates are in
 * seconds, hence the division.
 */
const order = (status: string, day: string) => ({
  id: day,
  status,
  orderDate: new Date(`${day}T12:00`).getTime() / 1000,
  shippingMethod: { orderCode: "MQ_STANDARD" },
});

test.each([
  ["SHIPPED", "is on its way!"],
  ["DELIVERED", "has arrived!"],
])("of two new cards, the banner is about the one that isn't activated yet: %s", async (status, news) => {
  // The activated order is the newer one, so choosing by date alone would show 12/24.
  const cardOrders = [order(status, "2026-12-20"), order("ACTIVATED", "2026-12-24")];
  renderThemed(<NewCardBanner user={{ id: "1", cardOrders } as CardOrdersFragment} />);
  await shown("12/20/2026");
  await shown(news);
});
