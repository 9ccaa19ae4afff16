import { useEffect, useRef, useState } from "react";
import { isAccountNumber, validateRoutingNumber, withoutSeparators } from "~/app/core/formatting";
import { hints, messagesAfter, type Numbers } from "./accountNumbers";

/** Nobody wants to hear of a mistake in what they haven't finished typing. */
const typingPause = 750;

/** The numbers of an account that somebody types, and what is to say about them. */
export function useAccountNumbers() {
  const [numbers, setNumbers] = useState<Numbers>({ routing: "", account: "", repeated: "" });
  const [messages, setMessages] = useState(hints);
  // The two account numbers are spoken of together.
  const waiting = useRef<{ [about: string]: ReturnType<typeof setTimeout> }>({});
  useEffect(() => () => Object.values(waiting.current).forEach(clearTimeout), []);

  const change = (field: keyof Numbers) => (text: string) => {
    const next = { ...numbers, [field]: withoutSeparators(text) };
    setNumbers(next);
    const said = Object.entries(messagesAfter(field, next)).filter(([, message]) => message !== undefined);
    const say = () => setMessages((before) => ({ ...before, ...Object.fromEntries(said) }));
    const isComplaint = said.some(([name, message]) => message !== hints[name as keyof Numbers]);
    const about = field === "routing" ? field : "account";
    clearTimeout(waiting.current[about]);
    if (isComplaint) waiting.current[about] = setTimeout(say, typingPause);
    else say();
  };

  const isRight = {
    routing: validateRoutingNumber(numbers.routing),
    account: isAccountNumber(numbers.account),
    repeated: isAccountNumber(numbers.account) && numbers.repeated === numbers.account,
  };
  return { numbers, messages, isRight, change };
}
