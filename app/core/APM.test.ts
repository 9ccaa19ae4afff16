import { afterEach, expect, test } from "vitest";
import { APM, type Monitor, setAPM } from "./APM";

const sent: unknown[][] = [];
const log = async (...entry: unknown[]) => void sent.push(entry);
// Only logging is provided: a test that tracks actions or spans needs those methods added here.
setAPM({ log: { debug: log, info: log, warn: log, error: log } } as Partial<Monitor> as Monitor);

afterEach(() => void sent.splice(0));

test("an error keeps its message, and the feature's name goes with it", async () => {
  const bound = APM.forFeature("cards");
  await bound.log.error("Failed", new TypeError("no card 4111 1111 1111 1111"));
  expect(sent).toEqual([
    [
      "Failed",
      {
        featureName: "cards",
        name: "TypeError",
        message: "no card [REDACTED_CREDIT_CARD_PAN]",
        stack: expect.not.stringContaining("1111"),
      },
    ],
  ]);
});

test("a list becomes a record, and what leads back to itself ends", async () => {
  const loop: Record<string, unknown> = { reason: "timeout" };
  loop.self = loop;
  await APM.log.warn("Failed", [new Error("first"), loop]);
  expect(sent[0]?.[1]).toMatchObject({
    0: { message: "first" },
    1: { reason: "timeout", self: { reason: "timeout" } },
  });
});
