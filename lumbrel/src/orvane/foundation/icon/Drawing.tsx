import { StyleSheet } from "react-native";
import { Path, Svg } from "~/platform/svg";

export type IconProps = {
  fill?: string | null;
  testID?: string | null;
  size?: number;
};

export type Shape = {
  d: string;
  /** Inner contours are holes, whichever way they run. */
  evenOdd?: boolean;
  clipEvenOdd?: boolean;
  /** In units of the 24-unit grid, in the colour of the shape. */
  strokeWidth?: number;
};

type DrawingProps = Pick<IconProps, "testID" | "size"> & { shapes: readonly (Shape & { fill?: string })[] };

/** Shapes on the set's grid of 24 by 24 units, painted in their order. */
export const Drawing = ({ testID, size = 24, shapes }: DrawingProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" testID={testID ?? undefined} style={styles.icon}>
    {shapes.map(({ d, fill, evenOdd, clipEvenOdd, strokeWidth }) => (
      <Path
        key={d}
        d={d}
        fill={fill}
        fillRule={evenOdd ? "evenodd" : undefined}
        clipRule={clipEvenOdd ? "evenodd" : undefined}
        stroke={strokeWidth ? fill : undefined}
        strokeWidth={strokeWidth}
      />
    ))}
  </Svg>
);

// Beside a long text a drawing would give way, which no other view does.
const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
