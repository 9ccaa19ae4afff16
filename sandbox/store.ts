import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";

export type EntityType = { [T in keyof Types]: "id" extends keyof Types[T] ? T : never }[keyof Types];
export type Entity<T extends EntityType> = Types[T] & { id: string };

const idOf = (type: string, number: number) => btoa(`${type}:${number}`);

/** What the demo company holds: one object for each entity, which refers to others directly. */
export class Store {
  private entities: { [type: string]: Map<string, { __typename: string; id: string }> } = {};
  private lastNumber = 1000;
  private reckoned = new Map<unknown, unknown>();
  private isChanging = false;

  /**
   * The entity with this number, given these fields. Seeds run in any order, so one may refer to an entity
   * that another feature's seed fills.
   */
  entity<T extends EntityType>(type: T, number: number, fields?: Types[T]): Entity<T> {
    this.lastNumber = Math.max(this.lastNumber, number);
    this.entities[type] ??= new Map();
    const id = idOf(type, number);
    const known = this.entities[type].get(id) ?? { __typename: type, id };
    this.entities[type].set(id, known);
    return Object.assign(known, fields) as unknown as Entity<T>;
  }

  add<T extends EntityType>(type: T, fields: Types[T]): Entity<T> {
    this.lastNumber += 1;
    return this.entity(type, this.lastNumber, fields);
  }

  all<T extends EntityType>(type: T): Entity<T>[] {
    return [...(this.entities[type]?.values() ?? [])] as unknown[] as Entity<T>[];
  }

  find<T extends EntityType>(type: T, id: string | null | undefined): Entity<T> {
    const entity = this.entities[type]?.get(id ?? "");
    if (!entity) throw new GraphQLError(`No ${type} has the id ${id}`);
    return entity as unknown as Entity<T>;
  }

  remove<T extends EntityType>(type: T, id: string): void {
    this.entities[type]?.delete(id);
  }

  /** What a function makes of all entities, kept for as long as an answer is put together and nothing changes. */
  reckon<Result>(make: (store: Store) => Result): Result {
    if (this.isChanging || !this.reckoned.has(make)) this.reckoned.set(make, make(this));
    return this.reckoned.get(make) as Result;
  }

  /** Follows changes that were made from outside, as tests do. */
  refresh(): void {
    this.reckoned.clear();
  }

  /** Runs what changes entities. When it throws, all of them are as they were. */
  change<Result>(run: () => Result): Result {
    const undo = this.remember();
    this.isChanging = true;
    try {
      return run();
    } catch (error) {
      undo();
      throw error;
    } finally {
      this.isChanging = false;
      this.reckoned.clear();
    }
  }

  private remember() {
    const maps = Object.entries(this.entities).map(([type, entities]) => [type, new Map(entities)] as const);
    const contents = maps.flatMap(([, entities]) =>
      [...entities.values()].map((entity) => [entity, { ...entity }] as const),
    );
    return () => {
      this.entities = Object.fromEntries(maps);
      for (const [entity, content] of contents) {
        for (const key of Object.keys(entity))
          if (!(key in content)) delete (entity as { [key: string]: unknown })[key];
        Object.assign(entity, content);
      }
    };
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
