/*
 * Shows the person read from a chip beside the changes that the reading would bring to the stored
 * contact. It is display only: the differences are computed here for the eye, while the confirm
 * button in ChipContacto hands over the whole reading. Hence the closing notice that all the data
 * is saved, even when the list of changes is empty.
 */
import { StyleSheet, View } from 'react-native';

import {
  type CambioChip,
  diffChipFicha,
  type DocumentoLeido,
  nombreCompletoChip,
  normalizarDni,
  Retrato,
} from '@/features/identity-scan';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import type { FichaContacto } from '../../services/contactos';

/**
 * Read aloud as one sentence, because the strike-through and the arrow carry the meaning only for
 * the eye. A field that was null and becomes "ESP" is spoken as "vacío, pasa a ESP" after its
 * label, and its old value appears in italics and not struck out.
 */
const Cambio = ({ etiqueta, antes, despues }: CambioChip) => (
  <View accessible aria-label={`${etiqueta}: ${antes ?? 'vacío'}, pasa a ${despues}`} style={styles.cambio}>
    <Text variant="caption" tone="muted">
      {etiqueta}
    </Text>
    <View style={styles.valores}>
      <Text tone="muted" style={[styles.valor, antes ? styles.tachado : styles.vacio]}>
        {antes ?? 'vacío'}
      </Text>
      <Icono name="arrow-right" size={16} color={slate[500]} />
      <Text strong style={styles.valor}>
        {despues}
      </Text>
    </View>
  </View>
);

/** Whose chip was read, and what it would change in the contact. */
export function ResumenChip({ ficha, lectura }: { ficha: FichaContacto; lectura: DocumentoLeido }) {
  // The JPEG default applies only when the reading names no type.
  const { fotoBase64, fotoMimeType = 'image/jpeg' } = lectura;
  // Worked out from the current props on each render, so the list follows the contact if it is
  // refreshed while the sheet is open.
  const cambios = diffChipFicha(ficha, lectura);
  // Without a photo the && passes on the missing value and not a data URL with an empty body, so
  // Retrato can tell that there is no picture.
  return (
    <>
      <View style={styles.persona}>
        <Retrato
          uri={fotoBase64 && `data:${fotoMimeType};base64,${fotoBase64}`}
          ancho={72}
          label="Foto del chip"
        />
        <View style={styles.textos}>
          <Text variant="headline">{nombreCompletoChip(lectura)}</Text>
          <Text tone="muted" figures>
            {normalizarDni(lectura.numero)}
          </Text>
          <Insignia icon="check-circle" color={tone.success} background={tone.successSoft}>
            Leído del chip
          </Insignia>
        </View>
      </View>
      <View>
        <TituloSeccion style={styles.titulo}>Cambios en la ficha</TituloSeccion>
        {cambios.length === 0 ? <Text tone="muted">Sin cambios: la ficha ya tiene estos datos.</Text> : null}
        {cambios.map((cambio) => (
          <Cambio key={cambio.campo} {...cambio} />
        ))}
      </View>
      <LineaAviso>Al confirmar se guardan todos los datos leídos, marcados como verificados.</LineaAviso>
    </>
  );
}

/**
 * valor may shrink, so a long old or new value wraps inside the row and does not push past its
 * edge.
 */
const styles = StyleSheet.create({
  persona: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  textos: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  titulo: { marginVertical: space.s },
  cambio: { paddingVertical: space.s, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  valores: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  valor: { flexShrink: 1 },
  tachado: { textDecorationLine: 'line-through' },
  vacio: { fontStyle: 'italic' },
});
