import type { Arguments, Types } from "~/generated/api";
import type { Deed } from "./books/books";
import type { Viewer } from "./company/visibility";
import type { Derived, Entity, EntityType, Store } from "./store";

/** Who asks: the login that the token names, and its record in the company that it acts for. */
export type Context = {
  store: Store;
  login: Entity<"AuthenticatedUser">;
  user: Entity<"User">;
  headers: Headers;
  /** Where the caller reaches this backend. */
  origin: string;
};

type ArgumentsOf<Field> = Field extends keyof Arguments ? Arguments[Field] : Record<string, never>;

/** Functions for the fields that an entity does not simply hold. */
export type Fields = {
  [T in keyof Types]?: {
    [F in keyof Types[T]]?: (source: Types[T], args: ArgumentsOf<`${T}.${F & string}`>, context: Context) => unknown;
  };
};

/** REST endpoints by method and path; a path that ends in "/*" takes everything below it. */
export type Routes = { [target: string]: (request: Request, store: Store) => Response | Promise<Response> };

/** How much has happened in the demo company. */
export type Size = {
  /** At least so many purchases. */
  purchases?: number;
  /** At least so many virtual cards of one employee. */
  cards?: number;
  /** At least so many people in the first company. */
  people?: number;
  /** So many more reimbursements. */
  reimbursements?: number;
};

/** What a file `sandbox/<feature>/*.ts` may export. The feature's part of the contract stands beside it, in `*.graphql`. */
export type Feature = {
  /** Founds the company: people, budgets, cards. */
  seed?(store: Store): void;
  /** What has happened since, once everything is founded. */
  history?(store: Store, size: Size): void;
  /** What came of it, such as the payments of what was bought. */
  aftermath?(store: Store): void;
  fields?: Fields;
  /** Entities that nobody stores, since they follow from others, such as alerts from what happened. */
  derived?: Derived;
  /** What was done with the companies' money. Budgets, people's balances, debts, credit and deposits follow from it. */
  deeds?(store: Store): Deed[];
  /**
   * Who may read an entity, in lists and by its id. What no feature names can't be read by its id.
   * Where several features name a type, one that allows it is enough.
   */
  visible?: { [T in EntityType]?: (entity: Entity<T>, viewer: Viewer) => boolean };
  /**
   * What is told of an entity to people who meet it but can't read it by its id, such as the name of a colleague's budget.
   * What no feature names is told whole.
   */
  plain?: { [T in EntityType]?: readonly (keyof Types[T])[] };
  routes?: Routes;
  /** What has come to its time, such as a budget's next month. Called before each operation. */
  passTime?(store: Store): void;
  /**
   * Ends what has lost its reason, such as a request that nobody can grant any more. Called after each mutation with who
   * has made it, and after `passTime` with nobody.
   */
  settle?(store: Store, by: Entity<"User"> | null): void;
  /** Refuses an operation by throwing a GraphQLError. It is judged by what it asks for: anybody can give it any name. */
  guard?(asksOnlyFor: AsksOnlyFor, context: Context): void;
};

/** Whether an operation asks for nothing else than these fields, each written as "User.firstName". */
export type AsksOnlyFor = (fields: readonly string[]) => boolean;

let found: Feature[] | undefined;

/** All of them. Some import this file in turn, so there is no whole list before everything has loaded. */
export function features(): Feature[] {
  found ??= Object.values(import.meta.glob<Feature>(["./*/*.ts", "!./*/*.test.ts"], { eager: true }));
  return found;
}
