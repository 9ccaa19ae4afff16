/*
 * Checks how readWidgetLink splits a link into path and metadata, and what it gives for broken or
 * foreign ones.
 */
import { expect, test } from "vitest";
import { readWidgetLink } from "./widgetLink";

/**
 * The space, quotes and braces have to survive the encoding here and the decoding by searchParams.
 */
const metadata = encodeURIComponent(JSON.stringify({ member_guid: "m 1" }));

// A known scheme with another host still gives an event, though with an empty path; an unknown
// scheme gives undefined.
test.each([
  [
    `corvenapay://connect/memberConnected?metadata=${metadata}`,
    { path: "/memberConnected", metadata: { member_guid: "m 1" } },
  ],
  ["mx://connect/memberError", { path: "/memberError", metadata: {} }],
  ["mx://connect/memberError?metadata={broken", { path: "/memberError", metadata: {} }],
  ["mx://connect/memberError?metadata=null", { path: "/memberError", metadata: {} }],
  ["mx://elsewhere/memberError", { path: "", metadata: {} }],
  ["https://connect/memberConnected", undefined],
  ["something else", undefined],
])("the widget says %s", (link, event) => expect(readWidgetLink(link)).toEqual(event));
