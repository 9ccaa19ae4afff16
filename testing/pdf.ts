export { pdfOf } from "~/sandbox/storage/pdf";
