/** Computes something once for each theme, however many components ask for it. */
export function perTheme<Theme extends object, Result>(compute: (theme: Theme) => Result) {
  const results = new WeakMap<Theme, Result>();
  return (theme: Theme): Result => {
    if (!results.has(theme)) results.set(theme, compute(theme));
    return results.get(theme) as Result;
  };
}
