import { Drawing, type IconProps } from "./Drawing";

function BankSVG({ size = 26, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 25"
      color={color}
      strokeWidth={1.5}
      paths={[
        "M3 10.36V17.56M6 10.36V17.56M10.5 10.36V17.56M13.5 10.36V17.56M18 10.36V17.56M21 10.36V17.56M1.5 20.44H22.5M1.5 23.32H22.5",
        "M1.5 7.48H22.5L13 2.03A2 2 0 0 0 11 2.03Z",
      ]}
    />
  );
}

export { BankSVG as BankIcon, BankSVG as default };
