/*
 * Shows the viewer with three pictures and a PDF of two pages that is made on the spot. The story
 * waits for the PDF's file before it draws anything.
 */
import { use } from "react";
import { View } from "react-native";
import { copyToCaches } from "~/platform/files";
import { pageOrigin } from "~/platform/page";
import { pdfOf } from "~/testing/pdf";
import { DocumentViewer } from "../DocumentViewer";

export default { title: "Pellion/DocumentViewer" };

const picture = `${pageOrigin()}/icon-192.png`;
/**
 * Made once, outside the component: `use` needs the same promise at each render, and a new one
 * each time would make the story wait again.
 */
const pdf = copyToCaches(pdfOf(["Corner Bakery", "Total $12.50"], ["Thank you!"]), "some.pdf");

export function Sample() {
  const items = [
    { id: "a", url: picture, filename: "some.jpg" },
    { id: "b", url: picture, filename: "unknown file type" },
    { id: "c", url: use(pdf), filename: "some.pdf", filetype: "application/pdf" },
    { id: "d", url: picture, filename: "some.png" },
  ];
  return (
    <View style={{ flex: 1, backgroundColor: "green" }}>
      <DocumentViewer items={items} />
    </View>
  );
}
