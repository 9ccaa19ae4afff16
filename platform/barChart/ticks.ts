/** Round amounts from 0 up to the top of a scale, some five of them. */
export function ticksUpTo(ceiling: number): number[] {
  const least = ceiling / 5;
  const magnitude = 10 ** Math.floor(Math.log10(least));
  const step = magnitude * [1, 2, 5, 10].find((factor) => factor * magnitude >= least)!;
  return Array.from({ length: Math.floor(ceiling / step) + 1 }, (_, index) => index * step);
}
