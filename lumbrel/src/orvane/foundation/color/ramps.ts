/** Every colour that the tokens use, lightest first. The written form of a value is part of it: it is compared as text. */

export const white = "#ffffff";
export const black = "#000000";

/** Warm greys: paper, lines and text. The steps between 850 and 950 tell dark surfaces apart. */
export const grey = {
  25: "#FAFAF8",
  50: "#F6F6F3",
  100: "#F1F0EC",
  200: "#E7E6E1",
  300: "#CCC9C3",
  400: "#B0AEA8",
  500: "#96948E",
  600: "#7B7974",
  700: "#5E5E5C",
  800: "#494846",
  850: "#313030",
  860: "#302F2F",
  870: "#2D2B2B",
  880: "#1F1E1E",
  900: "#1C1B1B",
  950: "#171616",
};

/** Indigo: everything that can be pressed. */
export const indigo = {
  25: "#FBFBFF",
  50: "#F2F0FF",
  100: "#E4DFFF",
  200: "#C5C0FF",
  300: "#A7A1FF",
  400: "#8881FF",
  500: "#6C64EC",
  600: "#473CC5",
  700: "#3A2CB9",
  800: "#2100A4",
  900: "#0F0069",
};

export const green = {
  25: "#EFFFF8",
  50: "#CEF9E2",
  100: "#B4EECE",
  200: "#7ED6A7",
  300: "#03C469",
  400: "#00A557",
  500: "#008948",
  600: "#006736",
  700: "#004524",
  800: "#00341B",
  900: "#001209",
};

export const red = {
  50: "#ffede9",
  100: "#ffdad4",
  200: "#ffb4a8",
  300: "#ff8979",
  400: "#f95b4c",
  500: "#d64236",
  600: "#b32820",
  800: "#680002",
  900: "#410001",
};

/** The muted red of brand surfaces. */
export const rose = {
  25: "#FEF9FA",
  50: "#FCEAEB",
  100: "#FADDE0",
  200: "#F5CBCE",
  400: "#C47F85",
  500: "#AB6167",
  700: "#5f1a17",
  800: "#5C161D",
  900: "#38080D",
};

export const amber = {
  50: "#feefdb",
  100: "#fddeb7",
  200: "#faba68",
  300: "#f8a338",
  400: "#da8c2b",
  700: "#7b4a0d",
};

/** Orange: the accent. */
export const orange = {
  25: "#fff8f5",
  50: "#FFF2EC",
  100: "#FFECE2",
  200: "#ffdbc9",
  300: "#ffb48f",
  400: "#ff8c54",
  500: "#ff5a0a",
  600: "#e04e07",
  800: "#571F00",
  900: "#301201",
};

export const teal = { 500: "#2f9e9d", 700: "#006766" };
export const blue = { 200: "#a7bbe5", 500: "#2c7aff", 800: "#16387f", 900: "#1b2e55" };
export const violet = { 50: "#ffeaff", 300: "#edb1ff", 700: "#9800d1" };
export const pale = { pink: "#FFF2FF", teal: "#f0fbfb", blue: "#eef3fa", sand: "#ede8da" };
