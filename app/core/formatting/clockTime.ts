const digits = (value: number, count: number) => String(value).padStart(count, "0");

/** The local time as logs have it, such as "9:5:07.042". */
export function clockTime(time = Date.now()): string {
  const date = new Date(time);
  const seconds = `${digits(date.getSeconds(), 2)}.${digits(date.getMilliseconds(), 3)}`;
  return `${date.getHours() % 12 || 12}:${date.getMinutes()}:${seconds}`;
}
