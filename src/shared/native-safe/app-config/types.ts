/** What the build says about itself: one edition of the app, as `app.config.ts` assembled it. */
export interface AppConfig {
  name?: string;
  version?: string;
  runtimeVersion?: string;
  extra: Record<string, unknown>;
}
