export const defaultImagesThemeLight = {};
export const defaultImagesThemeDark = {};
