import type { useAvisoSalida } from '../hooks/useAvisoSalida';
import { ConfirmarSheet } from './ConfirmarSheet';

interface SalirSinGuardarProps {
  aviso: ReturnType<typeof useAvisoSalida>;
  /** What would be lost. */
  texto: string;
}

/** The question of a form that creates a document, when it is left with changes. */
export const SalirSinGuardar = ({ aviso, texto }: SalirSinGuardarProps) => (
  <ConfirmarSheet
    visible={aviso.visible}
    peligro
    icono="alert-triangle"
    titulo="Salir sin guardar"
    texto={texto}
    confirmar="Descartar"
    cancelar="Seguir editando"
    onConfirmar={aviso.salir}
    onCancelar={aviso.seguir}
  />
);
