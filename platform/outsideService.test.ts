/*
 * Checks that calls wait for their service and that neither a call's failure nor a missing service
 * comes back to the app.
 */
import { expect, test } from "vitest";
import { outsideService } from "./outsideService";

interface Service {
  tell(word: string): void;
  fail(): void;
}

/**
 * A timer runs after the promise callbacks that are already due, and so after the calls that
 * waited for the service.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

test("what was said before the service is there reaches it in order, and its failures reach nobody", async () => {
  const { service, connect } = outsideService<Service>();
  const heard: string[] = [];
  service.tell("first");
  service.fail();
  service.tell("second");
  connect({
    tell: (word) => heard.push(word),
    fail() {
      throw new Error("broken");
    },
  });
  await settled();
  expect(heard).toEqual(["first", "second"]);
});

test("a service that can't be had is no error of the app", async () => {
  const { service, connect } = outsideService<Service>();
  connect(Promise.reject(new Error("offline"))); // an unhandled rejection would fail this test
  await settled();
  service.tell("anything");
  await settled();
});
