import { isoDe } from '@/shared/format/calendario';
import { useAhora } from '@/shared/hooks/useAhora';

/** The device's day, which follows the clock: a tab lives for days. */
export const useHoy = () => isoDe(new Date(useAhora()));
