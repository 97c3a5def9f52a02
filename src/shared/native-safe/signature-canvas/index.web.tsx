export { BrowserLienzo as LienzoFirma } from './BrowserLienzo';
export type { Lienzo, LienzoFirmaProps } from './types';
