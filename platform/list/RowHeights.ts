/**
 * Where each row of a long list stands. Rows that were never shown count with the average of those that were,
 * and a height once measured is remembered by the row's key, however the list is reordered.
 */
export class RowHeights {
  private measured = new Map<string, number>();
  private total = 0;
  private indexes = new Map<string, number>();
  /** By index, so that ten thousand rows are added up within a moment; 0 for those never shown. */
  private heights = new Float64Array();
  private offsets = new Float64Array(1);
  private stale = true;

  constructor(private readonly expected: number) {}

  setKeys(keys: readonly string[]) {
    this.indexes = new Map(keys.map((key, index) => [key, index]));
    this.heights = Float64Array.from(keys, (key) => this.measured.get(key) ?? 0);
    this.offsets = new Float64Array(keys.length + 1);
    this.stale = true;
  }

  measure(key: string, height: number) {
    const before = this.measured.get(key);
    const index = this.indexes.get(key);
    if (before === height || index === undefined) return;
    this.measured.set(key, height);
    this.heights[index] = height;
    this.total += height - (before ?? 0);
    this.stale = true;
  }

  /** The distance from the first row's top to this row's; for the number of rows, the height of all. */
  offset(index: number): number {
    if (this.stale) this.addUp();
    return this.offsets[Math.min(index, this.heights.length)] as number;
  }

  /** The row at this distance from the first row's top. */
  indexAt(distance: number): number {
    let low = 0;
    let high = Math.max(0, this.heights.length - 1);
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (this.offset(middle) <= distance) low = middle;
      else high = middle - 1;
    }
    return low;
  }

  private addUp() {
    const average = this.measured.size ? this.total / this.measured.size : this.expected;
    let sum = 0;
    for (let index = 0; index < this.heights.length; index += 1) {
      sum += this.heights[index] || average;
      this.offsets[index + 1] = sum;
    }
    this.stale = false;
  }
}
