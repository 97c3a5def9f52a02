import { showToast } from '@/shared/ui/feedback/showToast';

import { mensajeErrorBolsa } from '../rules/errores';

/** For the `catch` of an action: tells why it failed, on whatever screen is in front by then. */
export const avisarFallo = (fallback: string) => (error: unknown) =>
  showToast(mensajeErrorBolsa(error, fallback), 'error');
