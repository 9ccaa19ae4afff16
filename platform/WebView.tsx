import { useEffect, useEffectEvent, useRef } from "react";

type WebViewProps = {
  uri: string;
  title: string;
  onLoadEnd?(): void;
  /** Hears the texts that the page posts to the window around it. */
  onMessage?(text: string): void;
};

/** Where the browser knows how, the page starts without cookies and storage, and leaves none behind. */
const privateBrowsing = { credentialless: "" };

/** Another site's page inside the app. It can't lead the app itself elsewhere. */
export function WebView({ uri, title, onLoadEnd, onMessage }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    const isFromPage = source === frame.current?.contentWindow && origin === URL.parse(uri)?.origin;
    if (isFromPage && typeof data === "string") onMessage?.(data);
  });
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
      sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
      style={{ flex: 1, width: "100%", border: 0 }}
    />
  );
}
