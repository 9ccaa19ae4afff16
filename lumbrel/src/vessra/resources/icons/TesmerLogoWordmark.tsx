/*
 * Draws the logo from a sail and a list of letters with a sun, in two colours. The theme's mode
 * chooses the brand colour, and `disabled` overrides both.
 */
import { Path, Svg } from "~/platform/svg";
import { useVessraTheme } from "../../theme/vessraTheme";

/**
 * Kept apart from the other shapes because it takes a fill of its own.
 */
const sail =
  "M198 129A119.8 119.8 0 0 0 189.6 85.2A120.2 120.2 0 0 0 163.1 44.9A120.2 120.2 0 0 0 122.8 18.4A119.8 119.8 0 0 0 79 10V131H198Z";
/**
 * The last string is the sun, a circle of radius 41, which shares the letters' colour. Each string
 * is also its React key, so none may occur twice.
 */
const lettersAndSun = [
  "M54 7H80V165H90V191H80V305A10 10 0 0 0 90 315H92V341H90A36 36 0 0 1 54 305V191H0V165H54Z",
  "M125 266V302A13 13 0 1 0 151 302H177A39 39 0 0 1 99 302V204A39 39 0 0 1 177 204V266ZM125 240H151V204A13 13 0 1 0 125 204Z",
  "M230 199V213.1H256V199A34 34 0 0 0 188 199V232A34 34 0 0 0 222 266A8 8 0 0 1 230 274V307A8 8 0 1 1 214 307V292.9H188V307A34 34 0 0 0 256 307V274A34 34 0 0 0 222 240A8 8 0 0 1 214 232V199A8 8 0 0 1 230 199Z",
  "M267 341V165H301A34 34 0 0 1 309 166V165H343A34 34 0 0 1 377 199V341H351V199A8 8 0 0 0 335 199V341H309V199A8 8 0 0 0 293 199V341Z",
  "M414 266V302A13 13 0 1 0 440 302H466A39 39 0 1 1 388 302V204A39 39 0 0 1 466 204V266ZM414 240H440V204A13 13 0 1 0 414 204Z",
  "M479 165V341H505V201.8A10.8 10.8 0 0 1 515.8 191H525V165Z",
  "M232.6 41a41 41 0 1 0 82 0a41 41 0 1 0 -82 0Z",
];

/**
 * The width is derived from the height: the default 48 gives 108.
 */
function TesmerLogoWordmarkSVG({ disabled = false, height = 48 }: { disabled?: boolean; height?: number }) {
  const { mode, colors } = useVessraTheme();
  // A mode other than "dark" takes the inverted accent.
  const brand = mode === "dark" ? colors.accentSoft : colors.invertedAccentSoft;
  return (
    <Svg width={2.25 * height} height={height} viewBox="0 0 526 342" fill="none">
      <Path d={sail} fill={disabled ? colors.neutralSoft : "#FFB18B"} />
      {lettersAndSun.map((d) => (
        <Path key={d} d={d} fill={disabled ? colors.neutralSubNeutral : brand} fillRule="evenodd" />
      ))}
    </Svg>
  );
}

export { TesmerLogoWordmarkSVG as TesmerLogoWordmark, TesmerLogoWordmarkSVG as default };
