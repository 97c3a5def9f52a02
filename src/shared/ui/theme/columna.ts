import { maxContentWidth } from './breakpoints';

/** Content in the middle of a large screen, as wide as one reads well. */
export const columna = { alignSelf: 'center', width: '100%', maxWidth: maxContentWidth } as const;
