import { expect, test } from "vitest";
import { GlobalEventEmitter, GlobalEventName } from "./events";

test("a nested event is delivered before the outer one's remaining listeners", () => {
  const heard: string[] = [];
  const subscriptions = [
    GlobalEventEmitter.addListener("auth/loggedIn", () => heard.push("loggedIn")),
    GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, ({ id }) => {
      heard.push(`first ${id}`);
      GlobalEventEmitter.emit("auth/loggedIn");
    }),
    GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, () => heard.push("second")),
  ];
  GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, { id: "1", company: null });
  expect(heard).toEqual(["first 1", "loggedIn", "second"]);

  for (const subscription of subscriptions) subscription.remove();
  GlobalEventEmitter.emit("auth/loggedIn");
  expect(heard).toHaveLength(3);
});
