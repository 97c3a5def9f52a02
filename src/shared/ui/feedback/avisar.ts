import type { NombreIcono } from '../basics/Icono';
import { useHojaStore } from './useHojaStore';

interface Aviso {
  titulo: string;
  texto?: string;
  boton?: string;
  icon?: NombreIcono;
}

/** Shows a notice in a bottom sheet until it is acknowledged or dismissed. */
export function avisar({ titulo, texto, boton = 'Continuar', icon }: Aviso): Promise<void> {
  return new Promise((resolve) => {
    useHojaStore
      .getState()
      .abrir({ tipo: 'aviso', titulo, texto, opciones: [], boton, icon, resolver: () => resolve() });
  });
}
