import { Auth } from "../../Auth";

const longestWait = 10_000;

/** While somebody is signed in, and until the phone has read the record, the machine holds the bare token in its place. */
const isRecord = (refreshToken: string) => refreshToken.startsWith("{");

/** The encrypted credential. When the machine has none it reads it again; the text is empty when that takes too long. */
export function storedRecord(): Promise<string> {
  const machine = Auth.stateMachineService;
  const { refreshToken } = machine.state.context;
  if (isRecord(refreshToken)) return Promise.resolve(refreshToken);

  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => end(() => resolve("")), longestWait);
    const stop = machine.onTransition(({ context, event }) => {
      if (isRecord(context.refreshToken)) end(() => resolve(context.refreshToken));
      else if (event.type === "ERROR") end(() => reject(event.error));
    });
    function end(settle: () => void) {
      clearTimeout(timer);
      stop();
      settle();
    }
    machine.send({ type: "PROMPT_FOR_SECONDARY_AUTH_REQUESTED" });
  });
}
