/*
 * Checks that a start page counts as this version's only if the scripts it names under /assets/
 * are in the file list, preloaded ones included.
 */
import { expect, test } from "vitest";
import { isOfVersion } from "./startPage";

const files = ["/", "/assets/main-new.js", "/assets/react-new.js", "/icon-192.png"];
const page = (script: string) =>
  `<link rel="modulepreload" crossorigin href="/assets/react-new.js"><script type="module" src="${script}"></script>`;

test("the page of a half-finished release isn't taken for this version's", () => {
  expect(isOfVersion(page("/assets/main-new.js"), files)).toBe(true);
  expect(isOfVersion(page("/assets/main-old.js"), files)).toBe(false);
});
