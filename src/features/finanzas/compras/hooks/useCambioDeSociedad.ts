import { sociedadActiva, useSociedad } from '@/features/finanzas/base';
import { showToast } from '@/shared/ui/feedback/showToast';

/** A review asks in the company in use, so an invoice of another one can only be opened by changing to it. */
export function useCambioDeSociedad() {
  const { sociedades, elegir } = useSociedad();
  const sociedadDe = (empresa: string) => sociedades.find(({ codigo }) => codigo === empresa);

  /** Gives the words for the change, if there was one. */
  function cambiarA(empresa: string) {
    const otra = empresa === sociedadActiva() ? undefined : sociedadDe(empresa);
    if (otra) elegir(empresa);
    return otra && `Ahora trabajas en ${otra.nombre}`;
  }

  function cambiarYAvisar(empresa: string) {
    const aviso = cambiarA(empresa);
    if (aviso) showToast(aviso, 'info');
  }

  return { sociedadDe, cambiarA, cambiarYAvisar };
}
