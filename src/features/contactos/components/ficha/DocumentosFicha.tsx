/*
 * Groups a contact's attachments by document type, draws a thumbnail for each face and opens the
 * viewer on the one tapped. The groups are flattened again into a single list for the viewer, so
 * its index counts across all documents and not within one. Only the id of the open face is kept
 * as state; the rest is worked out on each render.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { etiquetaCara, etiquetaDocumento, gruposDocumento, miniatura } from '../../rules/ficha/caras';
import type { AdjuntoContacto } from '../../services/documentos';
import { VisorDocumento } from '../visor/VisorDocumento';

function Miniatura({ cara, onPress }: { cara: AdjuntoContacto; onPress: () => void }) {
  // miniatura may give no address for a face; a file icon then fills the frame, and the tap still
  // opens the viewer.
  const uri = miniatura(cara);
  const etiqueta = etiquetaCara(cara.subtipo);
  return (
    <Pressable
      accessibilityRole="imagebutton"
      role="button"
      accessibilityLabel={`Ver ${etiqueta.toLowerCase()} a pantalla completa`}
      onPress={onPress}
      style={({ pressed }) => [styles.cara, pressed && styles.pulsada]}
    >
      <View style={styles.marco}>
        {uri ? (
          <Image source={{ uri }} style={StyleSheet.absoluteFill} />
        ) : (
          <Icono name="file" size={28} color={slate[400]} />
        )}
      </View>
      <Text variant="caption" tone="muted">
        {etiqueta}
      </Text>
    </Pressable>
  );
}

/** The stored faces of the contact's documents; a tap shows one over the whole screen. */
export function DocumentosFicha({ id, adjuntos }: { id: number; adjuntos: AdjuntoContacto[] }) {
  // An id and not a position, so that a refreshed list with more or fewer faces still points to
  // the same one.
  const [abierta, setAbierta] = useState<number | null>(null);
  const grupos = gruposDocumento(adjuntos);
  // Keeps the order in which the groups are drawn. With two faces in the first group and one in
  // the second, tapping the last gives index 2.
  const todas = grupos.flatMap(({ caras }) => caras);
  // It is -1 when nothing is open, and also when the open face has gone from the list. In both
  // cases the viewer gets an empty list, which is how it is told to show nothing.
  const indice = todas.findIndex((cara) => cara.id === abierta);
  // Stands after the hook, which must run on every render, and leaves out the section title along
  // with the viewer.
  if (todas.length === 0) return null;
  return (
    <View style={styles.seccion}>
      <TituloSeccion>Documentos de identidad</TituloSeccion>
      {grupos.map(({ tipo, caras }) => (
        <View key={tipo} style={styles.grupo}>
          <TituloSeccion capitals>{etiquetaDocumento(tipo)}</TituloSeccion>
          <View style={styles.caras}>
            {caras.map((cara) => (
              <Miniatura key={cara.id} cara={cara} onPress={() => setAbierta(cara.id)} />
            ))}
          </View>
        </View>
      ))}
      <VisorDocumento
        contactoId={id}
        caras={indice < 0 ? [] : todas}
        indiceInicial={indice}
        onClose={() => setAbierta(null)}
      />
    </View>
  );
}

/**
 * Two faces of 48.5% leave 3% of the row between them, which space-between turns into the gutter;
 * a third wraps to the next row.
 */
const styles = StyleSheet.create({
  seccion: { gap: space.m, marginTop: space.s },
  grupo: { gap: space.s },
  caras: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space.m },
  cara: { width: '48.5%', gap: space.xs },
  pulsada: { opacity: 0.7 },
  marco: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    width: '100%',
    // That of an identity card.
    aspectRatio: 1.586,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: slate[300],
    borderRadius: radius.s,
    backgroundColor: slate[100],
  },
});
