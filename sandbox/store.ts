import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";

export type EntityType = { [T in keyof Types]: "id" extends keyof Types[T] ? T : never }[keyof Types];
export type Entity<T extends EntityType> = Types[T] & { id: string };

const idOf = (type: string, number: number) => btoa(`${type}:${number}`);

type Stored = { __typename: string; id: string };

/** Makes entities that nobody stores, since they follow from others. */
export type Derived = { [T in EntityType]?: (store: Store) => Entity<T>[] };

/** A result, with the types of entities that it was made of. */
type Reckoned = { result: unknown; madeOf: Set<string> };

/** What the demo company holds: one object for each entity, which refers to others directly. */
export class Store {
  private entities: { [type: string]: Map<string, Stored> } = {};
  private lastNumber = 1000;
  private reckoned = new Map<unknown, Reckoned>();
  /** What the reckoning under way has read so far. */
  private madeOf: Set<string> | undefined;
  /** The steps that take back the change under way. */
  private undo: (() => void)[] | undefined;

  /** Stands before each entity and hears what is read and written. It hears nothing of a change inside a field's value. */
  private watcher: ProxyHandler<Stored> = {
    get: (entity, field) => {
      this.madeOf?.add(entity.__typename);
      return entity[field as keyof Stored];
    },
    set: (entity, field, value) => {
      const before = Object.getOwnPropertyDescriptor(entity, field);
      if (before && before.value === value) return true;
      this.noteChange(entity.__typename, () => {
        if (before) Object.defineProperty(entity, field, before);
        else Reflect.deleteProperty(entity, field);
      });
      return Reflect.set(entity, field, value);
    },
  };

  constructor(private derived: readonly Derived[] = []) {}

  /**
   * The entity with this number, given these fields. Seeds run in any order, so one may refer to an entity
   * that another feature's seed fills.
   */
  entity<T extends EntityType>(type: T, number: number, fields?: Types[T]): Entity<T> {
    this.lastNumber = Math.max(this.lastNumber, number);
    this.entities[type] ??= new Map();
    const entities = this.entities[type];
    const id = idOf(type, number);
    const known = entities.get(id);
    if (known) return Object.assign(known, fields) as unknown as Entity<T>;
    const added = new Proxy({ ...fields, __typename: type, id }, this.watcher);
    entities.set(id, added);
    this.noteChange(type, () => entities.delete(id));
    return added as unknown as Entity<T>;
  }

  add<T extends EntityType>(type: T, fields: Types[T]): Entity<T> {
    this.lastNumber += 1;
    return this.entity(type, this.lastNumber, fields);
  }

  all<T extends EntityType>(type: T): Entity<T>[] {
    this.madeOf?.add(type);
    return [...((this.entities[type]?.values() ?? []) as Iterable<unknown>), ...this.following(type)] as Entity<T>[];
  }

  private following<T extends EntityType>(type: T): Entity<T>[] {
    return this.derived.flatMap(({ [type]: make }) => (make ? this.reckon(make as (store: Store) => Entity<T>[]) : []));
  }

  find<T extends EntityType>(type: T, id: string | null | undefined): Entity<T> {
    const stored = this.entities[type]?.get(id ?? "") as unknown as Entity<T> | undefined;
    const entity = stored ?? this.following(type).find((one) => one.id === id);
    if (!entity) throw new GraphQLError("not_found", { extensions: { type, id } });
    return entity;
  }

  remove<T extends EntityType>(type: T, id: string): void {
    const before = this.entities[type]!;
    this.entities[type] = new Map(before);
    this.entities[type].delete(id);
    this.noteChange(type, () => {
      this.entities[type] = before;
    });
  }

  /** What a function makes of the entities. It is called again only after something that it has read was changed. */
  reckon<Result>(make: (store: Store) => Result): Result {
    const known = this.reckoned.get(make) ?? this.watch(() => make(this));
    this.reckoned.set(make, known);
    for (const type of known.madeOf) this.madeOf?.add(type);
    return known.result as Result;
  }

  /** Has everything reckoned again, since nothing tells who has looked at the date. */
  forgetReckoned(): void {
    this.reckoned.clear();
  }

  /** Runs what changes entities. When it throws, all of them are as they were. A part of a change can fail by itself. */
  change<Result>(run: () => Result): Result {
    const whole = this.undo;
    const undo: (() => void)[] = [];
    this.undo = undo;
    try {
      const result = run();
      whole?.push(...undo);
      return result;
    } catch (error) {
      for (const step of undo.reverse()) step();
      this.reckoned.clear();
      throw error;
    } finally {
      this.undo = whole;
    }
  }

  private watch(make: () => unknown): Reckoned {
    const outer = this.madeOf;
    const madeOf = new Set<string>();
    this.madeOf = madeOf;
    try {
      return { result: make(), madeOf };
    } finally {
      this.madeOf = outer;
    }
  }

  private noteChange(type: string, takeBack: () => void) {
    for (const [make, { madeOf }] of this.reckoned) if (madeOf.has(type)) this.reckoned.delete(make);
    this.undo?.push(takeBack);
  }
}

/** State that a feature of the sandbox keeps beside the entities, apart for each sandbox. */
export function perSandbox<State>(make: () => State): (store: Store) => State {
  const states = new WeakMap<Store, State>();
  return (store) => {
    const known = states.get(store) ?? make();
    states.set(store, known);
    return known;
  };
}
