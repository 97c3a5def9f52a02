import { lazyComponent } from '../basics/lazyComponent';
import { Cargando } from '../states/Cargando';

/**
 * The list of everything that can grow past a screen: it draws only the rows in sight. Its library comes with the
 * first one.
 */
export const Lista = lazyComponent(() => import('./ListaRapida'), 'ListaRapida', Cargando);
