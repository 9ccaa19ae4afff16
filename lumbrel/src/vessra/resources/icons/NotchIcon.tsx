import { Drawing } from "./Drawing";

function NotchSVG({ color }: { color?: string | null }) {
  return (
    <Drawing
      width={40}
      height="100%" // that of its label, which grows with the letters
      preserveAspectRatio="none"
      viewBox="0 0 40 23"
      color={color}
      themeColor="inactive"
      paths={["M40 0H0.56V23C11.5 23 15.6 18.2 20 11.6C24.4 5 28.5 0 40 0Z"]}
    />
  );
}

export { NotchSVG as NotchIcon, NotchSVG as default };
