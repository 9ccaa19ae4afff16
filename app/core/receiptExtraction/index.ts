/** What a photographed receipt says. */

export { type ExtractionResult, OCRExtractionHelper } from "./OCRExtractionHelper";
