import { useEffect, useRef, useState } from "react";
import { contentOf } from "../download";
import { openPdf, type PdfDocument } from "../pdf";
import { Zoomable } from "./Zoomable";

interface Props {
  /** A path on this device, an address or a data address. */
  uri: string;
  /** Shows the first page alone and takes no touches. */
  thumbnail?: boolean;
  /** Told the scale of the page that the user zooms; 1 is the normal size. */
  onScale?(scale: number): void;
  /** It can't be opened, which leaves the area empty. */
  onFailure?(): void;
}

/** In pixels: sharp on a phone, also somewhat enlarged. */
const pageWidth = 1600;
const thumbnailWidth = 240;

/** The pages of a PDF below one another. */
export function PdfView({ uri, thumbnail = false, onScale, onFailure }: Props) {
  const pdf = usePdf(uri, onFailure);
  if (!pdf) return null;
  if (thumbnail) return <Page pdf={pdf} number={1} width={thumbnailWidth} />;
  return (
    <div style={{ width: "100%", height: "100%", overflowY: "auto" }}>
      {Array.from({ length: pdf.pageCount }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its number alone
        <NearbyPage key={index} pdf={pdf} number={index + 1} onScale={onScale} />
      ))}
    </div>
  );
}

function usePdf(uri: string, onFailure?: () => void): PdfDocument | undefined {
  const [pdf, setPdf] = useState<PdfDocument>();
  useEffect(() => {
    let hasLeft = false;
    const opening = contentOf(uri).then(openPdf);
    opening.then(
      (opened) => hasLeft || setPdf(opened),
      () => hasLeft || onFailure?.(),
    );
    return () => {
      hasLeft = true;
      setPdf(undefined);
      opening.then((opened) => opened.close()).catch(() => undefined);
    };
  }, [uri]);
  return pdf;
}

/** Holds the page's place, and its drawing only near the screen: each takes some ten megabytes. */
function NearbyPage({ pdf, number, onScale }: { pdf: PdfDocument; number: number; onScale?(scale: number): void }) {
  const place = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);
  const [proportion, setProportion] = useState(210 / 297); // of most documents, until the page is drawn

  useEffect(() => {
    const watch = ([entry]: IntersectionObserverEntry[]) => setIsNear(entry!.isIntersecting);
    const observer = new IntersectionObserver(watch, { rootMargin: "50%" });
    observer.observe(place.current!);
    return () => observer.disconnect();
  }, []);

  return (
    <div ref={place} style={{ width: "100%", aspectRatio: proportion, marginBottom: 8 }}>
      {isNear && (
        <Zoomable onScale={onScale}>
          <Page pdf={pdf} number={number} width={pageWidth} onDrawn={setProportion} />
        </Zoomable>
      )}
    </div>
  );
}

interface PageProps {
  pdf: PdfDocument;
  number: number;
  width: number;
  /** Told the page's width by its height. */
  onDrawn?(proportion: number): void;
}

function Page({ pdf, number, width, onDrawn }: PageProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const current = canvas.current!;
    const left = new AbortController();
    const drawing = pdf.draw(number, current, width, left.signal);
    drawing.then(() => onDrawn?.(current.width / current.height)).catch(() => undefined);
    return () => {
      left.abort();
      current.width = 0; // WebKit would keep the drawing for long, and a long statement took more than a phone has
    };
  }, [pdf, number, width]);
  return <canvas ref={canvas} style={{ display: "block", width: "100%", height: "100%", objectFit: "contain" }} />;
}
