/*
 * Tries to run scripts in two places, in the app's page and in an SVG opened from a blob, and sees
 * by the title whether they ran.
 */
import { expect, test } from "vitest";
import { openApp } from "./phone";

test("a script that gets into the page, or into a document that it opens, doesn't run", async () => {
  const page = await openApp();
  await page.getByLabel("Email").waitFor();
  await page.evaluate(() => {
    const script = document.createElement("script");
    script.textContent = "document.title = 'taken over'";
    document.head.append(script);
  });
  expect(await page.title()).toBe("Corvena");

  // The wait for the popup starts together with the opening, or its event could be missed.
  const [picture] = await Promise.all([
    page.waitForEvent("popup"),
    page.evaluate(() => {
      const text =
        '<svg xmlns="http://www.w3.org/2000/svg"><title>A receipt</title><script>document.title = "taken over"</script></svg>';
      open(URL.createObjectURL(new Blob([text], { type: "image/svg+xml" })));
    }),
  ]);
  await picture.waitForLoadState();
  expect(await picture.title()).toBe("A receipt");
});
