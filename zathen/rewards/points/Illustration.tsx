/*
 * Draws a square picture at full size in light mode and, in any other mode, smaller and centred on
 * a ground of the same outer size, so the layout around it doesn't shift.
 */
import { useTheme } from "~/lumbrel/src";
import { Picture, PictureOn } from "~/lumbrel/src/vessra/resources/images/Picture";

type IllustrationProps = { name: React.ComponentProps<typeof Picture>["name"]; side: number };

/** A picture that lies on a lighter ground in the dark. */
export function Illustration({ name, side }: IllustrationProps) {
  if (useTheme().mode === "light") return <Picture name={name} width={side} height={side} />;
  // A side of 130 gives a picture of 97.5 and a margin of 16.25 on each side.
  const inner = side * 0.75;
  const margin = (side - inner) / 2;
  return (
    <PictureOn
      ground="dark_mode_casing_1"
      side={side}
      name={name}
      width={inner}
      height={inner}
      left={margin}
      top={margin}
    />
  );
}
