import { Drawing, type IconProps } from "../Drawing";

// The overlap lies below the two discs, which leave it free.
const shapes = [
  { d: "M9.3 7.3H14.7V16.9H9.3Z", fill: "#FF5F00" },
  {
    d: "M12 7.3A6.05 6.05 0 0 0 12 16.9A6.21 6.21 0 0 1 8.18 18.2C4.77 18.2 2 15.47 2 12.1C2 8.73 4.77 6 8.18 6A6.2 6.2 0 0 1 12 7.3Z",
    fill: "#EB001B",
  },
  {
    d: "M12 7.3A6.21 6.21 0 0 1 15.82 6C19.23 6 22 8.73 22 12.1C22 15.47 19.23 18.2 15.82 18.2A6.2 6.2 0 0 1 12 16.9A6.05 6.05 0 0 0 12 7.3Z",
    fill: "#F79E1B",
  },
];

/** The network's mark keeps its own colours, whatever the theme. */
export const MasterCardIcon = /* @__PURE__ */ Object.assign(
  ({ testID, size }: Omit<IconProps, "fill">) => <Drawing testID={testID} size={size} shapes={shapes} />,
  { displayName: "MasterCardSVG" },
);
export default MasterCardIcon;
