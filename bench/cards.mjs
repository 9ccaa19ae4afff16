// An employee who swipes through two hundred cards of theirs.
import { longestFrame } from "./frames.mjs";
import { logIn, openPhone } from "./person.mjs";

/** How many cards, and how long somebody looks at each, in milliseconds. */
const swipes = 10;
const look = 500;

/** With a finger, one card after another, as somebody does who looks for one of them. */
async function swipe({ page, devTools }, { width, y, height }) {
  const touch = (type, ...places) =>
    devTools.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: places.map((place) => ({ x: width * place, y: y + height / 2 })),
    });
  for (let swipe = 0; swipe < swipes; swipe += 1) {
    await touch("touchStart", 0.85);
    for (let place = 0.8; place > 0.3; place -= 0.05) {
      await page.waitForTimeout(10);
      await touch("touchMove", place);
    }
    await touch("touchEnd");
    await page.waitForTimeout(look);
  }
}

/** One visit to the cards of a company where somebody has so many. */
export async function measureCards(browser, appAddress) {
  await fetch(new URL("sandbox/reset?cards=200", appAddress), { method: "POST" });
  const phone = await openPhone(browser);
  const { page } = phone;
  await page.goto(appAddress);
  await logIn(browser, phone);
  await page.getByRole("tab").filter({ hasText: "Virtual cards" }).click();
  await page.getByText("Location scouting").click();
  await page.getByTestId("cards").waitFor();
  await page.waitForTimeout(2000); // its purchases come after it
  const place = await page.getByTestId("cards").boundingBox();
  const frame = await longestFrame(browser, phone, () => swipe(phone, place));
  const passed = await page.getByTestId("cards").evaluate((cards) => cards.scrollLeft / cards.clientWidth);
  if (passed < swipes / 2) throw new Error("The cards didn't follow the finger, so that nothing was measured");
  await phone.close();
  return frame;
}
