import type { Recibo } from '../services/recibos';

export type Accion = 'reset' | 'anular' | 'delete';

/** What the office may do to a receipt, in the order of its buttons. */
export function accionesDe({ estado }: Pick<Recibo, 'estado'>, role: string | null | undefined): Accion[] {
  if (role === 'colaborador') return [];
  if (estado === 'anulado') return ['delete'];
  return estado === 'firmado' ? ['reset', 'anular', 'delete'] : ['anular', 'delete'];
}

/** A signed or voided receipt may still carry its token, but has no link to hand out. */
export const admiteEnlace = ({ estado, token_firma }: Pick<Recibo, 'estado' | 'token_firma'>) =>
  estado === 'pendiente' && token_firma !== null;

export const TEXTOS_ACCION = {
  reset: {
    pregunta: {
      title: 'Resetear Firma',
      text: 'Esto eliminará la firma actual y el recibo volverá al estado "pendiente". El receptor deberá firmar de nuevo.',
      yes: 'Resetear',
    },
    hecho: 'La firma ha sido reseteada',
    fallo: 'No se pudo resetear la firma',
  },
  anular: {
    pregunta: { title: 'Anular Recibo', text: 'El recibo quedará marcado como anulado.', yes: 'Anular' },
    hecho: 'El recibo ha sido anulado',
    fallo: 'No se pudo anular el recibo',
  },
  delete: {
    pregunta: {
      title: 'Eliminar Recibo',
      text: 'Esta acción no se puede deshacer. El recibo será eliminado permanentemente.',
      yes: 'Eliminar',
    },
    hecho: 'El recibo ha sido eliminado',
    fallo: 'No se pudo eliminar el recibo',
  },
} satisfies Record<Accion, object>;
