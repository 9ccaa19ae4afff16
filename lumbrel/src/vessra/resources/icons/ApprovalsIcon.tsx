import { Drawing, type IconProps } from "./Drawing";

function ApprovalsSVG({ size = 24, color }: IconProps) {
  return (
    <Drawing
      size={size}
      viewBox="0 0 24 25"
      color={color}
      paths={[
        "M21.89 13.45A9.89 9.89 0 0 0 21.61 9.24A1 1 0 1 0 19.69 9.79A8 8 0 1 1 15 4.58A1 1 0 1 0 15.75 2.73A10 10 0 1 0 21.89 13.45Z",
        "M10.98 13.26L8.41 10.69A1 1 0 0 0 6.99 12.11L10.29 15.41A1 1 0 0 0 11.73 15.39L19.73 6.89A1 1 0 0 0 18.27 5.51Z",
      ]}
    />
  );
}

export { ApprovalsSVG as ApprovalsIcon, ApprovalsSVG as default };
