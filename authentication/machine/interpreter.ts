import { failOnItsOwn } from "~/platform/failOnItsOwn";

/** A flat statechart as data. Services and context updates are names, bound when the machine is run. */
export type Statechart<State extends string, Context, Event extends { type: string }, Service, Update> = {
  id: string;
  initial: State;
  context: Context;
  states: Record<State, StateNode<State, Context, Event, Service, Update>>;
};

type StateNode<State, Context, Event extends { type: string }, Service, Update> = {
  /** Work that runs while the machine is in this state. */
  services?: Service[];
  onEntry?: Update;
  onExit?: Update;
  /** Taken at once on entry, when its condition holds. */
  always?: Transition<State, Context, Update>;
  on?: { [Type in Event["type"]]?: Transition<State, Context, Update> | Transition<State, Context, Update>[] };
  /** Events that wait until the state was left, because its work must not be stopped half-way. */
  postpones?: Event["type"][];
};

export type Transition<State, Context, Update> = {
  /** Without a condition the transition is always taken. Of several, the first whose condition holds. */
  when?: (context: Context) => boolean;
  /** Naming the current state leaves and enters it again; naming none stays in it. */
  to?: State;
  update?: Update[];
  set?: Partial<Context> | ((context: Context) => Partial<Context>);
};

/** Starts a piece of work. What it sends once its state was left is ignored; `left` tells it to stop. */
export type Service<Context, Event> = (
  context: Context,
  event: Event | StartEvent,
  send: (event: Event) => void,
  left: AbortSignal,
) => void;

export type ContextUpdate<Context, Event> = (context: Context, event: Event | StartEvent) => Partial<Context>;

type Bindings<Context, Event, ServiceName extends string, UpdateName extends string> = {
  services: Record<ServiceName, Service<Context, Event>>;
  updates: Record<UpdateName, ContextUpdate<Context, Event>>;
};

/** What observers see as the event when the machine starts. */
export type StartEvent = { type: "machine/start" };

export type Snapshot<State, Context, Event> = {
  value: State;
  context: Context;
  /** The last event processed. */
  event: Event | StartEvent;
  /** Whether the current state took that event. Observers hear of ignored events too. */
  taken: boolean;
};

type Listener<State, Context, Event> = (
  state: Snapshot<State, Context, Event>,
  event: Snapshot<State, Context, Event>["event"],
) => void;

/**
 * Runs a statechart. Events are processed one at a time, in the order in which they were sent: one that a service or
 * an observer sends waits until all observers have heard of the current one.
 */
export function interpret<
  State extends string,
  Context,
  Event extends { type: string },
  ServiceName extends string,
  UpdateName extends string,
>(
  chart: Statechart<State, Context, Event, ServiceName, UpdateName>,
  { services, updates }: Bindings<Context, Event, ServiceName, UpdateName>,
) {
  let state: Snapshot<State, Context, Event> = {
    value: chart.initial,
    context: chart.context,
    event: { type: "machine/start" },
    taken: true,
  };
  let running = false;
  let busy = false;
  let stay = new AbortController();
  const queue: Event[] = [];
  let postponed: Event[] = [];
  const listeners = new Set<{ call: Listener<State, Context, Event> }>();

  function change(part: Partial<Context>) {
    state = { ...state, context: { ...state.context, ...part } };
  }

  function update(name: UpdateName | undefined) {
    if (name) change(updates[name](state.context, state.event));
  }

  function start(name: ServiceName) {
    const { signal } = stay;
    const heard = (event: Event) => {
      if (!signal.aborted) send(event);
    };
    failOnItsOwn(() => services[name](state.context, state.event, heard, signal));
  }

  function enter(value: State) {
    const node = chart.states[value];
    state = { ...state, value };
    update(node.onEntry);
    if (node.always && holds(node.always)) take(node.always);
    else for (const name of node.services ?? []) start(name);
  }

  function leave() {
    update(chart.states[state.value].onExit);
    stay.abort();
    stay = new AbortController();
    queue.unshift(...postponed);
    postponed = [];
  }

  const holds = (transition: Transition<State, Context, UpdateName>) => transition.when?.(state.context) ?? true;

  function take({ to, update: names = [], set = {} }: Transition<State, Context, UpdateName>) {
    if (to) leave();
    for (const name of names) update(name);
    change(typeof set === "function" ? set(state.context) : set);
    if (to) enter(to);
  }

  function tellObservers() {
    const { event } = state;
    for (const listener of [...listeners]) {
      if (listeners.has(listener)) failOnItsOwn(() => listener.call(state, event));
    }
  }

  function process(event: Event) {
    const { on, postpones } = chart.states[state.value];
    if (postpones?.includes(event.type)) {
      postponed.push(event);
      return;
    }
    const candidates = [on?.[event.type as Event["type"]] ?? []].flat();
    const transition = candidates.find(holds);
    state = { ...state, event, taken: transition !== undefined };
    if (transition) take(transition);
    tellObservers();
  }

  function processQueue() {
    if (busy || !running) return;
    busy = true;
    for (let event = queue.shift(); event; event = queue.shift()) process(event);
    busy = false;
  }

  function send(event: Event) {
    queue.push(event);
    processQueue();
  }

  function listen(call: Listener<State, Context, Event>) {
    const listener = { call };
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }

  return {
    get state() {
      return state;
    },
    send,
    /** Calls the listener after every processed event. Returns how to end that. */
    onTransition: listen,
    /** As `onTransition`, and calls the listener at once when the machine runs already. */
    subscribe(listener: (state: Snapshot<State, Context, Event>) => void) {
      const unsubscribe = listen((state) => listener(state));
      if (running) listener(state);
      return { unsubscribe };
    },
    start(value: State = chart.initial) {
      if (running) return;
      running = busy = true;
      enter(value);
      tellObservers();
      busy = false;
      processQueue();
    },
  };
}
