import { invalidarFinance } from '../jobs/cache/grupos';

/** Loads anew all that settling a bank movement can change, and the movement `id` when given. */
export const useInvalidarBancos = () => (id?: number | null) => invalidarFinance('movimiento', id);
