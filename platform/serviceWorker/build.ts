declare const __FILES__: string[];
declare const __VERSION__: string;

/** The files that the installed app needs to start, as paths. The build puts both values in. */
export const filesOfThisVersion = __FILES__;
export const version = __VERSION__;
