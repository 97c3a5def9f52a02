export { appConfig } from './manifest';
export type { AppConfig } from './types';
