import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

/** Lies over the screen that opens it, and loads when it first does. */
export const DniScanner = lazyComponent(() => import('./screens/DniScanner'), 'DniScanner');

export { useCursos } from './hooks/useCursos';
export { coloresEstadoCurso } from './rules/coloresEstadoCurso';
export type { CursoFormacion } from './services/cursos';
