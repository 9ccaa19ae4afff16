import { useEffect, useEffectEvent, useRef } from "react";
import { outliveFrame } from "./backKey";

type WebViewProps = {
  uri: string;
  title: string;
  onLoadEnd?(): void;
  /** Hears the texts that the page posts to the window around it. */
  onMessage?(text: string): void;
};

/**
 * Where the browser knows how, the page starts without cookies and storage, and what it stores lasts only as long as the
 * app's own page.
 */
const privateBrowsing = { credentialless: true };
const isPrivate = "credentialless" in (globalThis.HTMLIFrameElement?.prototype ?? {});

let isRemembered = false;

/** Whether another site knows who has used it here, and forgets it when the app is loaded anew. */
export const isForgottenByRestart = () => isRemembered && isPrivate;

/** Another site's page inside the app. It can neither lead the app itself elsewhere nor read what the app keeps. */
export function WebView({ uri, title, onLoadEnd, onMessage }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const site = URL.parse(uri, location.href)?.origin;
  // A page that comes from where the app does could read the session: it gets an origin of its own, which has no name.
  const isNeighbour = site === location.origin;
  const hear = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    const isFromPage = source === frame.current?.contentWindow && origin === (isNeighbour ? "null" : site);
    if (isFromPage && typeof data === "string") onMessage?.(data);
  });
  useEffect(() => {
    isRemembered = true;
    return outliveFrame();
  }, []);
  useEffect(() => {
    window.addEventListener("message", hear);
    return () => window.removeEventListener("message", hear);
  }, []);
  return (
    <iframe
      {...privateBrowsing}
      ref={frame}
      title={title}
      src={uri}
      onLoad={onLoadEnd}
      sandbox={`allow-forms allow-popups allow-scripts ${isNeighbour ? "" : "allow-same-origin"}`}
      style={{ flex: 1, width: "100%", border: 0 }}
    />
  );
}
