/*
 * Puts the faces of a contact's documents in a layer over the app and moves between them. The
 * outer component mounts Visor only while there are faces, so its hooks and effects live exactly
 * as long as the viewer is open. usePaseCaras owns the position: gestures from CaraVisor and
 * presses from PieVisor both go to it, and it returns the index and the animated styles.
 */
import { useEffect } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { unir } from '@/shared/format/texto';
import { bloquearGestoSalir } from '@/shared/navigation/gestoSalir';
import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { Capa } from '@/shared/ui/layers/Capa';
import { space, tone } from '@/shared/ui/theme/tokens';

import { usePaseCaras } from '../../hooks/ficha/usePaseCaras';
import { etiquetaCara, etiquetaDocumento } from '../../rules/ficha/caras';
import type { AdjuntoContacto } from '../../services/documentos';
import { CaraVisor } from './CaraVisor';
import { PieVisor } from './PieVisor';

interface VisorDocumentoProps {
  contactoId: number;
  /** The viewer is open while there are any. */
  caras: AdjuntoContacto[];
  /**
   * Is also the key of Visor, so a different value starts the viewer anew at that face.
   */
  indiceInicial: number;
  /**
   * Serves the close button and the layer's back action, and is handed to usePaseCaras as well.
   */
  onClose: () => void;
}

/** The faces of a contact's documents over the whole screen, one at a time. */
export const VisorDocumento = (props: VisorDocumentoProps) =>
  props.caras.length > 0 ? (
    <Capa visible onBack={props.onClose} label="Documentos de identidad">
      <Visor key={props.indiceInicial} {...props} />
    </Capa>
  ) : null;

function Visor({ contactoId, caras, indiceInicial, onClose }: VisorDocumentoProps) {
  const { top, bottom, left, right } = useSafeAreaInsets();
  // One index feeds the picture, the title and the footer, so these cannot disagree about the
  // current face.
  const { indice, irA, alGesto, estiloVisor, estiloCara } = usePaseCaras(
    caras.length,
    indiceInicial,
    onClose,
  );
  // Runs once on mount; a function returned by the call becomes the cleanup when Visor goes.
  useEffect(() => bloquearGestoSalir(), []);

  // Relies on caras not being empty, which the outer component ensures, and on indice staying
  // within the list. CaraVisor is keyed by this face's id, so no loading state carries over to the
  // next.
  const cara = caras[indice]!;
  // The title names the document only when the faces come from more than one: with two faces of a
  // DNI, the face's own label is enough.
  const variosDocumentos = caras.some(({ documento_tipo }) => documento_tipo !== cara.documento_tipo);
  return (
    <Animated.View style={[styles.visor, estiloVisor]}>
      <StatusBar barStyle="light-content" />
      <Animated.View style={[styles.cara, estiloCara]}>
        <CaraVisor key={cara.id} contactoId={contactoId} cara={cara} onGesto={alGesto} />
      </Animated.View>
      <View style={[styles.banda, { top: 0, left, right, paddingTop: top + space.xs }]}>
        <Text variant="headline" tone="white" accessibilityRole="header" style={styles.titulo}>
          {unir(variosDocumentos && etiquetaDocumento(cara.documento_tipo), etiquetaCara(cara.subtipo))}
        </Text>
        <BotonIcono icon="x" label="Cerrar" color={tone.white} onPress={onClose} />
      </View>
      {caras.length > 1 ? (
        <View style={[styles.banda, { bottom: 0, left, right, paddingBottom: bottom + space.m }]}>
          <PieVisor caras={caras} indice={indice} onIr={irA} />
        </View>
      ) : null}
    </Animated.View>
  );
}

/**
 * The bands lie over the picture, which keeps the full height. Their padding adds the safe area
 * insets, so the controls stay clear of notches and system bars.
 */
const styles = StyleSheet.create({
  visor: { flex: 1, overflow: 'hidden', backgroundColor: '#000' },
  cara: { flex: 1 },
  banda: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  titulo: { flex: 1, marginLeft: space.s },
});
