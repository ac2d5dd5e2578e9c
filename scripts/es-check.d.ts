/** The part of it that is used here; it brings no types. */
declare module "es-check" {
  interface Check {
    files: string[];
    module?: boolean;
    checkFeatures?: boolean;
    checkBrowser?: boolean;
    browserslistQuery?: string;
    /** Names, with commas between them. */
    ignore?: string;
  }
  export function runChecks(checks: Check[]): Promise<{ errors: { file: string; err: Error }[] }>;
}
