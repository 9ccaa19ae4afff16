/** What the widget tells the app. */
export type WidgetEvent = {
  path: string;
  metadata: { member_guid?: string; url?: string; current?: string; trapped?: boolean };
};

function readObject(text: string | null): object {
  try {
    const value: unknown = JSON.parse(text ?? "");
    return value !== null && typeof value === "object" ? value : {};
  } catch {
    return {};
  }
}

/** Reads one of the links that the widget would open in an app, such as "mx://connect/memberError?metadata={}". */
export function readWidgetLink(link: string): WidgetEvent | undefined {
  const [, place] = /^(?:mx|corvenapay):(\/\/.+)$/.exec(link) ?? [];
  // Not every browser finds the host of an address whose scheme it doesn't know.
  const address = place ? URL.parse(`https:${place}`) : undefined;
  if (!address) return;
  const { host, pathname, searchParams } = address;
  return { path: host === "connect" ? pathname : "", metadata: readObject(searchParams.get("metadata")) };
}
