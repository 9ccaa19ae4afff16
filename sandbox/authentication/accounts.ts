import { now } from "../clock";
import { addPerson } from "../company/company";
import { type Entity, perSandbox, type Store } from "../store";
import { newSecret } from "./oneTimeCode";
import { endSessions } from "./refreshTokens";
import { demoPassword } from "./settings";

export type SecondFactor = { type: "sms"; phone: string } | { type: "totp"; secret: string };

/** How a login signs in. */
export type Account = {
  login: Entity<"AuthenticatedUser">;
  /** Somebody who was only invited has none. */
  password?: string;
  secondFactor?: SecondFactor;
  /** The kinds of second factor of which one must be enrolled at the next login. */
  mustEnroll?: SecondFactor["type"][];
  /** Those that were verified through an e-mailed link; absent where any device will do. */
  devices?: Set<string>;
  /** The password is known to others: changing it is offered or required. */
  compromised?: "offered" | "required";
  blocked?: boolean;
};

const phone = "+14155550142";

type SignIn = () => Partial<Account>;

/** The people of the demo company need their password alone. Beside them, one person for each other way to sign in. */
const specialPeople: [number: number, firstName: string, lastName: string, email: string, SignIn][] = [
  [101, "Selma", "Strand", "sms@corvena.test", () => ({ secondFactor: { type: "sms", phone } })],
  [
    102,
    "Arthur",
    "Okoro",
    "authenticator@corvena.test",
    () => ({ secondFactor: { type: "totp", secret: newSecret() } }),
  ],
  [103, "Esme", "Duarte", "enroll-sms@corvena.test", () => ({ mustEnroll: ["sms"] })],
  [104, "Enzo", "Laurin", "enroll@corvena.test", () => ({ mustEnroll: ["sms", "totp"] })],
  [
    105,
    "Nadia",
    "Voss",
    "new-device@corvena.test",
    () => ({ secondFactor: { type: "sms", phone }, devices: new Set() }),
  ],
  [106, "Cora", "Finch", "compromised@corvena.test", () => ({ compromised: "offered" })],
  [107, "Milo", "Reyes", "must-reset@corvena.test", () => ({ compromised: "required" })],
  [108, "Boris", "Lind", "blocked@corvena.test", () => ({ blocked: true })],
];

const accountsOf = perSandbox(() => new Map<string, Account>());

export function seed(store: Store) {
  for (const [number, firstName, lastName, email, signIn] of specialPeople) {
    addPerson(store, [number, 1, "member", firstName, lastName, email]);
    Object.assign(openAccount(store, email), { password: demoPassword }, signIn());
  }
}

/** An address as it is kept: people write the same one in capitals, too. */
export const addressOf = (typed: string): string => typed.trim().toLowerCase();

/** The account of an e-mail address, made when there is none; a new one has no password yet. */
export function openAccount(store: Store, email: string): Account {
  const account = accountOf(store, email) ?? { login: store.add("AuthenticatedUser", { email }) };
  accountsOf(store).set(email, account);
  return account;
}

export function accountOf(store: Store, typed: string | null = ""): Account | undefined {
  const email = addressOf(typed ?? "");
  const known = accountsOf(store).get(email);
  const login = store.all("AuthenticatedUser").find((login) => login.email === email);
  if (known || !login) return known;
  // The demo company's own people are ready to sign in.
  const account = { login, password: demoPassword };
  accountsOf(store).set(email, account);
  return account;
}

/** Whether an address is somebody else's. Two people with the same one would share what it opens. */
export const isTaken = (store: Store, email: string, { email: own }: { email?: string | null }): boolean =>
  email !== own && [...store.all("AuthenticatedUser"), ...store.all("User")].some((other) => other.email === email);

/** Gives a login its new, confirmed address, in all of its companies. */
export function renameAccount(store: Store, login: Entity<"AuthenticatedUser">, email: string) {
  const account = accountOf(store, login.email)!;
  for (const user of store.all("User")) if (user.email === login.email) user.email = email;
  accountsOf(store).delete(login.email!);
  accountsOf(store).set(email, account);
  Object.assign(login, { email, pendingEmail: null, emailVerifiedAt: now() });
}

/** Ends a login with all of its sessions, unless somebody works with it in another company. */
export function endLogin(store: Store, email: string) {
  const { login } = accountOf(store, email) ?? {};
  if (!login || store.all("User").some((user) => user.email === email && user.state !== "inactive")) return;
  endSessions(store, login);
  accountsOf(store).delete(email);
  store.remove("AuthenticatedUser", login.id);
}
