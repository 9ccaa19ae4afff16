/*
 * Checks in what order listeners run when one of them emits another event, and that removed ones
 * hear nothing more.
 */
import { expect, test } from "vitest";
import { GlobalEventEmitter, GlobalEventName } from "./events";

test("a nested event is delivered before the outer one's remaining listeners", () => {
  const heard: string[] = [];
  const subscriptions = [
    GlobalEventEmitter.addListener("auth/loggedIn", () => heard.push("loggedIn")),
    GlobalEventEmitter.addListener(GlobalEventName.UserDataFailure, (error) => {
      heard.push(`first ${error}`);
      GlobalEventEmitter.emit("auth/loggedIn");
    }),
    GlobalEventEmitter.addListener(GlobalEventName.UserDataFailure, () => heard.push("second")),
  ];
  // `emit` has run all listeners when it returns, so the next line needs no wait.
  GlobalEventEmitter.emit(GlobalEventName.UserDataFailure, "offline");
  expect(heard).toEqual(["first offline", "loggedIn", "second"]);

  for (const subscription of subscriptions) subscription.remove();
  // A subscription left in place would add a fourth entry.
  GlobalEventEmitter.emit("auth/loggedIn");
  expect(heard).toHaveLength(3);
});
