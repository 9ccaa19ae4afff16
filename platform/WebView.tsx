type WebViewProps = { uri: string; title: string; onLoadEnd?(): void };

/** Where the browser knows how, the page starts without cookies and storage, and leaves none behind. */
const privateBrowsing = { credentialless: "" };

/** Another site's page inside the app. It can't lead the app itself elsewhere. */
export const WebView = ({ uri, title, onLoadEnd }: WebViewProps) => (
  <iframe
    {...privateBrowsing}
    title={title}
    src={uri}
    onLoad={onLoadEnd}
    sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
    style={{ flex: 1, width: "100%", border: 0 }}
  />
);
