/*
 * Renders two bottom sheets for an invoice under review: one with further actions, and one with
 * the companies it can be moved to. Which one is open is a single value held by the parent, so
 * going from the actions to the companies replaces one sheet with the other. Nothing is written
 * here: a final choice closes the sheet and calls the parent's callback. An invoice that cannot be
 * edited gets an explanation in place of the actions.
 */
import { StyleSheet, View } from 'react-native';

import { HojaInferior, Opcion, type Sociedad, useSociedad } from '@/features/finanzas/base';
import { enTabla } from '@/shared/format/tabla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

export type HojaRevision = 'acciones' | 'mover' | null;

/**
 * Looked up by review state, ahead of `motivo` and the general sentence, so a settled invoice
 * gives its own reason even when something else also blocks writing.
 */
const YA_RESUELTA = {
  validada: 'Esta factura ya está contabilizada: se gestiona desde la web.',
  descartada: 'Esta factura está descartada.',
};

interface HojasRevisionProps {
  /**
   * With null both sheets are closed; since only one name fits, they are not visible together.
   */
  abierta: HojaRevision;
  onAbrir: (hoja: HojaRevision) => void;
  revision: string;
  editable: boolean;
  /** Why nothing can be written now. */
  motivo: string | null;
  onRepetirFoto: () => void;
  onMover: (destino: Sociedad) => void;
  onDescartar: () => void;
}

/** What else can be done with an invoice under review, and the companies to which it can be moved. */
export function HojasRevision({
  abierta,
  onAbrir,
  revision,
  editable,
  motivo,
  ...acciones
}: HojasRevisionProps) {
  const { sociedades, sociedad } = useSociedad();
  // Leaves out the company in use. For a user with just that one the list is empty, and the option
  // to move is not offered. While `sociedad` is undefined, no company is left out.
  const otras = sociedades.filter(({ codigo }) => codigo !== sociedad?.codigo);
  const cerrar = () => onAbrir(null);
  // Builds a press handler and does not run the action itself. Closing goes first, so if the
  // action calls `onAbrir` in its turn, its value comes last and is not undone by the close.
  const cerrarY = (accion: () => void) => () => {
    cerrar();
    accion();
  };

  return (
    <>
      <HojaInferior visible={abierta === 'acciones'} label="Más acciones" animacion="fade" onClose={cerrar}>
        {editable ? (
          <View style={styles.opciones}>
            <Opcion
              icono="camera"
              texto="Repetir foto"
              detalle="Descarta esta lectura y vuelve a fotografiar"
              onPress={cerrarY(acciones.onRepetirFoto)}
            />
            {otras.length > 0 ? (
              <Opcion
                icono="shuffle"
                texto="Mover a otra sociedad"
                detalle="La factura es de otra de tus sociedades"
                onPress={() => onAbrir('mover')}
              />
            ) : null}
            <Opcion
              icono="trash-2"
              texto="Descartar"
              detalle="Se quita de la bandeja"
              rojo
              onPress={cerrarY(acciones.onDescartar)}
            />
          </View>
        ) : (
          <LineaAviso tone="muted" icon="lock">
            {enTabla(YA_RESUELTA, revision) ?? motivo ?? 'Esta factura ya no se puede editar.'}
          </LineaAviso>
        )}
      </HojaInferior>
      <HojaInferior visible={abierta === 'mover'} title="Mover a…" onClose={cerrar}>
        <View style={styles.opciones}>
          {otras.map((otra) => (
            <Opcion
              key={otra.codigo}
              icono="briefcase"
              texto={otra.nombre}
              detalle={otra.cif}
              onPress={cerrarY(() => acciones.onMover(otra))}
            />
          ))}
        </View>
      </HojaInferior>
    </>
  );
}

const styles = StyleSheet.create({ opciones: { gap: space.s } });
