export { appConfig } from './manifest';
