/** What both browsers can be told, by the commands of WebDriver. An element is named by the id that `run` gave for it. */
export interface Browser {
  goTo(url: string): Promise<unknown>;
  run(script: string, args: unknown[]): Promise<unknown>;
  click(element: string): Promise<unknown>;
  type(element: string, text: string): Promise<unknown>;
  back(): Promise<unknown>;
  close(): Promise<void>;
}
