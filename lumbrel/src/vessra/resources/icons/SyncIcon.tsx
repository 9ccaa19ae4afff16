import { Drawing } from "./Drawing";

function SyncSVG() {
  return (
    <Drawing
      size={20}
      viewBox="0 0 20 20"
      paths={[
        "M2.12 6.82A8.5 8.5 0 0 1 17.5 6V3H18.5V8.5H13V7.5H17.07A7.5 7.5 0 0 0 3.05 7.19Z",
        "M1.5 17V11.5H7V12.5H2.93A7.5 7.5 0 0 0 16.95 12.81L17.88 13.18A8.5 8.5 0 0 1 2.5 14V17Z",
      ]}
    />
  );
}

export { SyncSVG as SyncIcon, SyncSVG as default };
