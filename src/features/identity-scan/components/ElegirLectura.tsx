/*
 * Lists the ways to register a document and reports the chosen one through `onElegir`; the reading
 * itself is left to the caller. The wording of a row comes from `OPCIONES`, its icon and colour
 * from `ORIGENES`, joined by `origen`. When the document is being linked to someone, the camera
 * row describes storing both faces, and it is the one row that waits while they upload.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { ORIGENES } from '../rules/origenes';
import type { OrigenDocumento } from '../types';

/**
 * `distintivo` is a small badge below the text; a row without it shows none.
 */
interface Opcion {
  origen: OrigenDocumento;
  titulo: string;
  texto: string;
  distintivo?: string;
}

/**
 * The order here is the order on screen. `origen` serves as React key, as index into `ORIGENES`
 * and as the value handed to `onElegir`, so each may appear only once.
 */
const OPCIONES: Opcion[] = [
  {
    origen: 'nfc',
    titulo: 'Lectura NFC',
    texto: 'Acerca el DNI al móvil para leer el chip',
    distintivo: 'Recomendado',
  },
  {
    origen: 'ocr',
    titulo: 'Escanear con cámara',
    texto: 'Fotografía el documento para extraer datos',
  },
  {
    origen: 'qr_midni',
    titulo: 'Escanear QR (DNI digital)',
    texto: 'Lee el QR de la app MiDNI del alumno (verificado por Policía)',
  },
  { origen: 'manual', titulo: 'Entrada manual', texto: 'Introduce los datos del documento a mano' },
];

/**
 * Takes the place of the camera row's own text when faces are stored, since that way also accepts
 * the gallery and PDF files.
 */
const CARAS = 'Cámara, galería o PDF; las dos caras se guardan en la ficha';

interface ElegirLecturaProps {
  onElegir: (origen: OrigenDocumento) => void;
  /** Whose faces the camera way stores, when it stores faces. */
  vinculandoA?: string;
  /** The faces are on their way. */
  subiendo?: boolean;
}

/** The ways to read a document. */
export function ElegirLectura({ onElegir, vinculandoA, subiendo = false }: ElegirLecturaProps) {
  return (
    <Pantalla contentStyle={styles.contenido}>
      <View style={styles.cabecera}>
        <Text variant="title">Escanear documento</Text>
        <Text tone="muted">Elige cómo quieres registrar el documento de identidad</Text>
      </View>
      {vinculandoA ? (
        <View style={styles.vinculo}>
          <Icono name="link" size={18} color={tone.navy} />
          <Text strong style={styles.textos}>
            Vinculando a: {vinculandoA}
          </Text>
        </View>
      ) : null}
      {OPCIONES.map(({ origen, titulo, texto, distintivo }) => {
        // The icon's background is this colour with `18` appended, an alpha of 24 in 255 or about
        // 9 %. That works only for colours written as `#rrggbb`; a name or a short form would not
        // give a valid colour.
        const { icono, color } = ORIGENES[origen];
        // Tests for `undefined`, so an empty name still counts as linking here, while the banner
        // above needs a name to show.
        const caras = origen === 'ocr' && vinculandoA !== undefined;
        // An upload blocks only the row that would start another one. The other ways can still be
        // chosen meanwhile, and without `vinculandoA` the flag `subiendo` has no effect.
        const apagada = caras && subiendo;
        return (
          <Pressable
            key={origen}
            accessibilityRole="button"
            aria-busy={apagada}
            disabled={apagada}
            onPress={() => onElegir(origen)}
            style={({ pressed }) => [styles.opcion, pressed && styles.pulsada, apagada && styles.apagada]}
          >
            <View style={[styles.icono, { backgroundColor: `${color}18` }]}>
              <Icono name={icono} size={24} color={color} />
            </View>
            <View style={styles.textos}>
              <Text variant="headline">{titulo}</Text>
              <Text variant="caption" tone="muted">
                {caras ? CARAS : texto}
              </Text>
              {distintivo ? (
                <Text variant="caption" strong tone="success" style={styles.distintivo}>
                  {distintivo}
                </Text>
              ) : null}
            </View>
            {apagada ? (
              <ActivityIndicator color={color} />
            ) : (
              <Icono name="chevron-right" color={slate[400]} />
            )}
          </Pressable>
        );
      })}
    </Pantalla>
  );
}

/**
 * `textos` takes the width left over, which keeps the chevron or spinner at the right edge and
 * lets long texts wrap. In a row's style list `apagada` comes last and changes only the opacity,
 * so it can lie over the other styles.
 */
const styles = StyleSheet.create({
  contenido: { maxWidth: 560, gap: space.m },
  cabecera: { gap: space.xs, marginBottom: space.s },
  vinculo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: tone.navySoft,
  },
  opcion: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: slate[50],
  },
  apagada: { opacity: 0.5 },
  pulsada: { backgroundColor: slate[200] },
  icono: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderRadius: radius.m },
  textos: { flex: 1, gap: 2 },
  distintivo: {
    alignSelf: 'flex-start',
    marginTop: space.xs,
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    backgroundColor: tone.successSoft,
  },
});
