import { soon } from "./processes";
import type { Browser } from "./webDriver";

/** Runs in the page: the innermost element in sight that reads so; the last, since a sheet lies after what it covers. */
const findByName = `
  const [selector, name] = arguments;
  const plain = (text) => (text ?? "").replace(/\\s+/g, " ").trim();
  const isShown = (element) => !element.closest("[inert]") && element.getClientRects().length > 0;
  return [...document.querySelectorAll(selector)].filter(isShown).findLast((element) =>
    [element.getAttribute("aria-label"), element.textContent].some((text) => plain(text).includes(name)));
`;

/** Runs in the page: whether a finger would hit the element, and not miss it, as on a sheet that still slides in. */
const isInReach = `
  const [element] = arguments;
  const moves = ({ playState, effect }) => playState === "running" && effect.target?.contains(element);
  if (document.getAnimations().some(moves)) return false;
  const { x, y, width, height } = element.getBoundingClientRect();
  const hit = document.elementFromPoint(x + width / 2, y + height / 2);
  if (!hit) return !element.closest("[role=dialog]"); // a press scrolls to what is further down the page
  return element.contains(hit) || hit.contains(element);
`;

const elementKey = "element-6066-11e4-a52e-4f735466cecf"; // by which WebDriver marks an element in an answer

/** Somebody who looks for things by what they read, and waits until they are there. */
export function personAt(browser: Browser) {
  const lookFor = (what: string, script: string, ...args: string[]) =>
    soon(async () => {
      const found = (await browser.run(script, args)) as Record<string, string> | null;
      if (!found) throw new Error(`Nobody sees ${what}`);
      return found[elementKey]!;
    }, 20_000);
  const find = (selector: string, name: string) => lookFor(`"${name}"`, findByName, selector, name);
  /** What is drawn anew between the look and the press is looked for again. */
  const press = (name: string, selector = "#root *") =>
    soon(async () => {
      const element = await find(selector, name);
      if (!(await browser.run(isInReach, [{ [elementKey]: element }])))
        throw new Error(`"${name}" can't be pressed yet`);
      await browser.click(element);
    });
  return {
    press,
    see: (text: string) => find("#root *", text),
    fill: async (name: string, text: string) => browser.type(await find("input, textarea", name), text),
    /** Types where the focus is, once the field of this name has it. */
    typeInto: async (name: string, text: string) => browser.type(await find("input:focus", name), text),
    /** Presses what lets them choose a file. The chooser itself is the phone's: nobody can steer it from here. */
    async chooseFile(name: string, path: string) {
      await browser.run("HTMLInputElement.prototype.click = () => {}", []);
      await press(name);
      await browser.type(await lookFor("a file's field", "return document.querySelector('input[type=file]')"), path);
    },
  };
}
