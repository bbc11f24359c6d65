/** What the build supplies: key to text. */
export type Environment = Readonly<Record<string, string | undefined>>;

/**
 * The environment outside the app: scripts and the development backend run in Node. The app itself gets
 * the twins of this file, which read the table that `app.config.ts` passes along.
 */
export const environment: Environment = process.env;

/** Origin of the page that the code runs in; only a browser has one. */
export const pageOrigin: string | undefined = undefined;
