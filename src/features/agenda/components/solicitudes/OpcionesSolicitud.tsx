/*
 * Draws the concepts that can be requested as a list of rows, and the one already picked as a
 * single highlighted row. Both take icon and label from the same `Concepto`, and
 * `requiereAprobacion` decides which of two explanations stands below. Nothing is stored here: a
 * press goes out through a callback, so the choice is the caller's to keep.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space, tone } from '@/shared/ui/theme/tokens';

import type { Concepto } from '../../services/conceptos';
import { FilaEleccion } from '../horario/FilaEleccion';
import { IconoConcepto } from './IconoConcepto';

const iconoDe = ({ slug, icono }: Concepto) => (
  <IconoConcepto slug={slug} catalogo={icono} size={18} color={tone.navy} />
);

interface OpcionesSolicitudProps {
  opciones: Concepto[];
  onSelect: (opcion: Concepto) => void;
  /**
   * Without it the closing button is not drawn at all.
   */
  onVerMisSolicitudes?: () => void;
}

/** Everything that can be asked for, and whether the office has a say in it. */
export const OpcionesSolicitud = ({ opciones, onSelect, onVerMisSolicitudes }: OpcionesSolicitudProps) => (
  <View style={styles.lista}>
    <TituloSeccion>¿Qué solicitas?</TituloSeccion>
    {opciones.map((opcion, i) => (
      <FilaEleccion
        // The catalogue may repeat a slug.
        key={`${i} ${opcion.slug}`}
        icono={iconoDe(opcion)}
        texto={opcion.label}
        detalle={opcion.requiereAprobacion ? 'La aprueba la oficina' : 'Se añade al momento'}
        onPress={() => onSelect(opcion)}
      />
    ))}
    {onVerMisSolicitudes ? (
      <Button variant="ghost" onPress={onVerMisSolicitudes}>
        Ver mis solicitudes →
      </Button>
    ) : null}
  </View>
);

/**
 * The row's visible text gives just the concept, so `label` also says that a press changes it,
 * which here calls `onCambiar` rather than selecting again.
 */
export const OpcionElegida = ({ opcion, onCambiar }: { opcion: Concepto; onCambiar: () => void }) => (
  <FilaEleccion
    elegida
    icono={iconoDe(opcion)}
    texto={opcion.label}
    detalle={
      opcion.requiereAprobacion
        ? 'La oficina la aprobará o rechazará'
        : 'Se añade a tu agenda al momento y la oficina recibe el aviso'
    }
    label={`${opcion.label}. Pulsa para cambiar`}
    onPress={onCambiar}
  />
);

const styles = StyleSheet.create({ lista: { gap: space.s } });
