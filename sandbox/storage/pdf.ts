/** A small PDF with these lines on its pages, as a shop mails a receipt. */
export function pdfOf(...pages: string[][]): Blob {
  // A page takes two objects, itself and then its drawing, after the three fixed ones in `all`. So
  // the first page is object 4 and draws object 5, the second is 6 and 7; reordering breaks these
  // references.
  const objects = pages.flatMap((lines, index) => {
    const drawing = `BT /F 14 Tf 40 760 Td 30 TL ${lines.map((line) => `(${line}) Tj T*`).join(" ")} ET`;
    const page = `<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 800]/Contents ${5 + index * 2} 0 R/Resources<</Font<</F 3 0 R>>>>>>`;
    return [page, `<</Length ${drawing.length}>>stream\n${drawing}\nendstream`];
  });
  const kids = pages.map((_, index) => `${4 + index * 2} 0 R`).join(" ");
  const all = [
    "<</Type/Catalog/Pages 2 0 R>>",
    `<</Type/Pages/Kids[${kids}]/Count ${pages.length}>>`,
    "<</Type/Font/Subtype/Type1/BaseFont/Courier>>",
    ...objects,
  ];
  let text = "%PDF-1.4\n";
  let places = "0000000000 65535 f \n";
  for (const [index, object] of all.entries()) {
    // The offset is read before the object is appended, as it must point at the object's start. An
    // entry is 20 bytes long, so its trailing space has to stay.
    places += `${String(text.length).padStart(10, "0")} 00000 n \n`;
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const size = all.length + 1;
  const end = `xref\n0 ${size}\n${places}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${text.length}\n%%EOF`;
  return new Blob([text, end], { type: "application/pdf" });
}
