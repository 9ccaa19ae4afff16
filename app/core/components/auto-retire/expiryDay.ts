import dayjs from "dayjs";

export const expiryDay = (expiresAt: number) => dayjs.unix(expiresAt).format("M/D/YYYY");
