/**
 * Where each row of a long list stands. Rows that were never shown count with the average of those that were,
 * and a height once measured is remembered by the row's key, however the list is reordered.
 */
export class RowHeights {
  private measured = new Map<string, number>();
  private total = 0;
  private offsets: number[] = [0];
  private keys: readonly string[] = [];
  private stale = true;

  constructor(private readonly expected: number) {}

  setKeys(keys: readonly string[]) {
    this.keys = keys;
    this.stale = true;
  }

  /** Answers whether this row's height is news. */
  measure(key: string, height: number): boolean {
    const before = this.measured.get(key);
    if (before === height) return false;
    this.measured.set(key, height);
    this.total += height - (before ?? 0);
    this.stale = true;
    return true;
  }

  private get average() {
    return this.measured.size ? this.total / this.measured.size : this.expected;
  }

  /** The distance from the first row's top to this row's; for the number of rows, the height of all. */
  offset(index: number): number {
    if (this.stale) this.recompute();
    return this.offsets[Math.min(index, this.keys.length)] ?? 0;
  }

  /** The row at this distance from the first row's top. */
  indexAt(distance: number): number {
    let low = 0;
    let high = Math.max(0, this.keys.length - 1);
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (this.offset(middle) <= distance) low = middle;
      else high = middle - 1;
    }
    return low;
  }

  private recompute() {
    const { average } = this;
    let sum = 0;
    this.offsets = [0];
    for (const key of this.keys) {
      sum += this.measured.get(key) ?? average;
      this.offsets.push(sum);
    }
    this.stale = false;
  }
}
