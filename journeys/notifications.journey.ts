/*
 * Sends push messages to the app's service worker through the browser's developer tools and taps
 * the notifications that result. A test calls receive, which repeats deliver until the
 * notification shows, and hands the worker it returns to tapNotification. One test taps before the
 * sign-in, where the link has to wait for it, the other while the app is open, where the link is
 * followed at once.
 */
import type { Page, Worker } from "playwright-core";
import { expect, test, vi } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn, seeHome } from "./signIn";

async function deliver(page: Page, data: string) {
  const { origin } = new URL(page.url());
  const devTools = await page.context().newCDPSession(page);
  // The listener is set before the domain is enabled, since enabling it is what makes the browser
  // report its registrations. Deleted ones and those of other origins are skipped, and only the
  // first match counts.
  const registrationId = new Promise<string>((resolve) => {
    devTools.on("ServiceWorker.workerRegistrationUpdated", ({ registrations }) => {
      const registration = registrations.find(({ isDeleted, scopeURL }) => !isDeleted && scopeURL.startsWith(origin));
      if (registration) resolve(registration.registrationId);
    });
  });
  await devTools.send("ServiceWorker.enable");
  await devTools.send("ServiceWorker.deliverPushMessage", { origin, registrationId: await registrationId, data });
  await devTools.detach();
}

/** Delivers a message as the push service does, and resolves once the phone shows it. */
async function receive(page: Page, push: { notification: { title: string }; data: object }): Promise<Worker> {
  const { origin } = new URL(page.url());
  await page.context().grantPermissions(["notifications"], { origin });
  const workerState = () => page.evaluate(async () => (await navigator.serviceWorker.ready).active?.state);
  await expect.poll(workerState).toBe("activated"); // one that isn't gets no messages
  const shown = () =>
    page.evaluate(async () =>
      (await (await navigator.serviceWorker.ready).getNotifications()).map(({ title }) => title),
    );
  // What the browser's tools deliver gets lost now and then while the machine is busy: it is sent until it shows.
  const isShown = async () => {
    await deliver(page, JSON.stringify(push));
    // Each delivery gets three seconds to show; then this throws and the outer wait sends again,
    // for up to twenty seconds. A late message may therefore show along with its repeat, which
    // toContain allows.
    return vi.waitFor(async () => expect(await shown()).toContain(push.notification.title), { timeout: 3_000 });
  };
  await vi.waitFor(isShown, { timeout: 20_000 });
  return page.context().serviceWorkers()[0]!;
}

/** Nothing can touch the phone's own notifications: this is what a tap makes of them. */
const tapNotification = (worker: Worker) =>
  worker.evaluate(`registration.getNotifications().then(([notification]) => {
    dispatchEvent(new NotificationEvent("notificationclick", { notification }));
  })`);

const expiredLink = "https://corvena.test/login/reset-password?token=old";

test("a notification that is tapped before the sign-in opens its link after it, in the company that it is about", async () => {
  const page = await openApp();
  // The link itself names no company; the user's id in the data is what leads to Fernhill Coffee
  // at the end.
  const adminOfFernhill = Buffer.from("User:11").toString("base64");
  const data = { user_id: adminOfFernhill, fallback_url: expiredLink };
  await tapNotification(await receive(page, { notification: { title: "Your password is at risk" }, data }));
  await logIn(page, "admin@corvena.test");
  await choosePin(page, "1379");
  await page.getByText("Request expired").waitFor();
  await page.getByRole("button", { name: "No, thanks" }).tap();
  await page.getByText("Budget: Fernhill Coffee").waitFor();
});

test("the open app hears of a message, and follows it at once when it is tapped", async () => {
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await seeHome(page, "Mina");
  const data = { unhandled_alerts_count: "99", fallback_url: expiredLink };
  // Listening starts before the message is sent, as the request may be over by the time receive
  // resolves. Requests without a body have null here and count as no match.
  const counting = page.waitForRequest((request) => request.postData()?.includes("BadgeQuery") ?? false);
  const worker = await receive(page, { notification: { title: "Your password is at risk" }, data });
  await counting;
  await tapNotification(worker);
  await page.getByText("Request expired").waitFor();
});
