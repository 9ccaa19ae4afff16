import { Auth } from "../../Auth";

const longestWait = 10_000;

/** The encrypted credential. When the machine has none it reads it again; the text is empty when that takes too long. */
export function storedRecord(): Promise<string> {
  const machine = Auth.stateMachineService;
  const { refreshToken } = machine.state.context;
  if (refreshToken) return Promise.resolve(refreshToken);

  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => end(() => resolve("")), longestWait);
    const stop = machine.onTransition(({ context, event }) => {
      if (context.refreshToken) end(() => resolve(context.refreshToken));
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
