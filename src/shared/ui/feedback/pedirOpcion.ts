import { type OpcionHoja, useHojaStore } from './useHojaStore';

interface Pedido {
  titulo: string;
  texto?: string;
  opciones: OpcionHoja[];
  cancelar?: string;
}

/** Asks with a bottom sheet. Answers, once the sheet has gone, with the key of the chosen option, else null. */
export function pedirOpcion({
  titulo,
  texto,
  opciones,
  cancelar = 'Cancelar',
}: Pedido): Promise<string | null> {
  return new Promise((resolve) => {
    useHojaStore.getState().abrir({
      tipo: 'opciones',
      titulo,
      texto,
      opciones,
      boton: cancelar,
      resolver: (valor) => resolve(opciones.some(({ key }) => key === valor) ? valor : null),
    });
  });
}
