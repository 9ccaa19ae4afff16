/*
 * Checks the interpreter's rules on a small traffic light: the order of steps in a transition,
 * postponed events, what observers hear and how long services live. The tests share one chart,
 * which is possible because a run replaces the context and never changes it in place. Each test
 * runs its own machine, and the log in the context shows which updates ran and in which order.
 */
import { expect, test } from "vitest";
import { interpret, type Service, type Statechart } from "./interpreter";

type State = "red" | "green" | "off";
type Event = { type: "GO" } | { type: "STOP" } | { type: "AGAIN" } | { type: "TICK" } | { type: "SWITCH_OFF" };
type Context = { log: string[] };

/**
 * Two conditions depend on the log. STOP leads from green to off only with more than five entries,
 * otherwise to red; and off passes straight on to green once anything was counted.
 */
const light: Statechart<State, Context, Event, "lamp", "greenOn" | "greenOff" | "counted"> = {
  id: "light",
  initial: "red",
  context: { log: [] },
  states: {
    red: { on: { GO: { to: "green", update: ["counted"] }, SWITCH_OFF: { to: "off" } } },
    green: {
      services: ["lamp"],
      onEntry: "greenOn",
      onExit: "greenOff",
      on: {
        STOP: [{ when: ({ log }) => log.length > 5, to: "off" }, { to: "red" }],
        AGAIN: { to: "green", update: ["counted"] },
        TICK: { update: ["counted"] },
      },
    },
    off: {
      always: { when: ({ log }) => log.includes("counted"), to: "green" },
      postpones: ["STOP", "TICK"],
      on: { GO: { to: "green" }, STOP: { to: "red" } },
    },
  },
};

/**
 * Builds a new array, so the chart's own context and earlier snapshots keep their logs.
 */
const logs = (text: string) => (context: Context) => ({ log: [...context.log, text] });
const updates = { greenOn: logs("on"), greenOff: logs("off"), counted: logs("counted") };

function run(lamp: Service<Context, Event> = () => {}) {
  const machine = interpret(light, { updates, services: { lamp } });
  machine.start();
  return machine;
}

// TICK names no target, so green's entry and exit updates don't run. AGAIN names green itself,
// which leaves and enters it: the exit is logged before the count and the entry after it.
test("a transition leaves, updates and enters in this order, and staying does neither", () => {
  const machine = run();
  machine.send({ type: "GO" });
  machine.send({ type: "TICK" });
  expect(machine.state.context.log).toEqual(["counted", "on", "counted"]);
  machine.send({ type: "AGAIN" });
  expect(machine.state.context.log.slice(3)).toEqual(["off", "counted", "on"]);
});

// Leaving off puts TICK and STOP at the head of the queue, ahead of the AGAIN that the observer
// sends on GO. STOP has therefore turned the light red when AGAIN arrives, and red ignores it.
test("a state's postponed events come in their order when it was left, before newer ones", () => {
  const machine = run();
  const seen: string[] = [];
  machine.send({ type: "SWITCH_OFF" });
  machine.onTransition(({ value }, { type }) => {
    if (type === "GO") machine.send({ type: "AGAIN" });
    seen.push(`${type} ${value}`);
  });
  for (const type of ["TICK", "STOP", "GO"] as const) machine.send({ type });
  expect(seen).toEqual(["GO green", "TICK green", "STOP red", "AGAIN red"]);
});

// GO logs two entries, AGAIN three and TICK one. With six, STOP leads to off, which passes on to
// green at once, so the observer is called a single time and never sees off.
test("a state that has nothing to wait for is passed through within the same event", () => {
  const machine = run();
  const seen: string[] = [];
  for (const type of ["GO", "AGAIN", "TICK"] as const) machine.send({ type });
  machine.onTransition(({ value }) => seen.push(value));
  machine.send({ type: "STOP" });
  expect(seen).toEqual(["green"]);
});

test("observers hear of every event, and whether it was taken", () => {
  const machine = run();
  const seen: [string, boolean][] = [];
  const stop = machine.onTransition((state, event) => seen.push([event.type, state.taken]));
  machine.send({ type: "STOP" });
  machine.send({ type: "GO" });
  stop();
  machine.send({ type: "STOP" });
  expect(seen).toEqual([
    ["STOP", false],
    ["GO", true],
  ]);
});

// The first observer sends STOP before the second has heard of GO. Without the queue, the second
// would hear of STOP first.
test("an event sent by an observer waits until the others have heard of the current one", () => {
  const machine = run();
  const seen: string[] = [];
  machine.onTransition((_, event) => {
    if (event.type === "GO") machine.send({ type: "STOP" });
  });
  machine.onTransition((state, event) => seen.push(`${event.type} ${state.value}`));
  machine.send({ type: "GO" });
  expect(seen).toEqual(["GO green", "STOP red"]);
});

// AGAIN leaves green and enters it, so the first service is aborted and a second one starts. The
// log then has exactly five entries, not more, which is why the last STOP leads to red and not to
// off.
test("a service is stopped when its state is left, and what it sends afterwards is ignored", () => {
  const sends: ((event: Event) => void)[] = [];
  let stopped = 0;
  const machine = run((_context, _event, send, left) => {
    sends.push(send);
    left.addEventListener("abort", () => stopped++);
  });
  machine.send({ type: "GO" });
  machine.send({ type: "AGAIN" });
  expect([sends.length, stopped]).toEqual([2, 1]);
  sends[0]?.({ type: "STOP" });
  expect(machine.state.value).toBe("green");
  sends[1]?.({ type: "STOP" });
  expect(machine.state.value).toBe("red");
});

// Sending before the start only fills the queue; GO is processed after observers have heard of the
// start itself. The late subscriber is called once at once and has unsubscribed before STOP.
test("events that arrive before the start are kept, and a late subscriber hears the present state", () => {
  const machine = interpret(light, { updates, services: { lamp: () => {} } });
  const seen: string[] = [];
  machine.subscribe(({ value, event }) => seen.push(`${event.type} ${value}`));
  machine.send({ type: "GO" });
  expect(seen).toEqual([]);
  machine.start();
  machine.subscribe(({ value }) => seen.push(`late ${value}`)).unsubscribe();
  machine.send({ type: "STOP" });
  expect(seen).toEqual(["machine/start red", "GO green", "late green", "STOP red"]);
});
