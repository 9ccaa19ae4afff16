/*
 * Shows the three animation types at the default side of 50; under a dark theme the first two look
 * alike.
 */
import { Page } from "~/lumbrel/stories/Page";
import { LoadingIndicator } from "../LoadingIndicator";

export default { title: "Vessra/Loading Indicator" };

export const Examples = () => (
  <Page ground="neutral" isCentred>
    <LoadingIndicator type="dark" />
    <LoadingIndicator type="light" />
    <LoadingIndicator type="flubber" />
  </Page>
);
