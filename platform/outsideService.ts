/** A call that the app made to an outside service which this build has no key for. */
interface RecordedCall {
  service: string;
  operation: string;
  values: unknown[];
}

/** The latest of them, for tests and for whoever looks into a running development build. */
export const recordedCalls: RecordedCall[] = [];
const callsKept = 500;

type Operations<Service> = { [Name in keyof Service]: (...values: never[]) => void };

/** Keeps what it is told instead of sending it anywhere. */
export const recorder = <Service extends Operations<Service>>(service: string): Service =>
  new Proxy({} as Service, {
    get(_, operation: string) {
      if (operation === "then") return undefined; // else a promise would take the recorder for another promise
      return (...values: unknown[]) => {
        recordedCalls.push({ service, operation, values });
        if (recordedCalls.length > callsKept) recordedCalls.shift();
      };
    },
  });

/**
 * An outside service as the app calls it: at any time, without waiting, and without a failure coming back.
 * Calls made before `connect` wait for the service in their order.
 */
export function outsideService<Service extends Operations<Service>>() {
  let connect!: (service: Service | Promise<Service>) => void;
  const connection = new Promise<Service>((resolve) => {
    connect = resolve;
  });
  connection.catch(() => {}); // a service that can't be reached concerns nobody, even when nothing was said to it
  const service = new Proxy({} as Service, {
    get:
      (_, operation: keyof Service & string) =>
      (...values: never[]) =>
        void connection.then((connected) => connected[operation](...values)).catch(() => {}),
  });
  return { service, connect };
}
