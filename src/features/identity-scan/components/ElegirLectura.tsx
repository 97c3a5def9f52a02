import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { Pantalla } from '@/shared/ui/Pantalla';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space, tone } from '@/shared/ui/tokens';

import { ORIGENES } from '../rules/origenes';
import type { OrigenDocumento } from '../types';

interface Opcion {
  origen: OrigenDocumento;
  titulo: string;
  texto: string;
  distintivo?: string;
}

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

/** The ways to read a document. */
export function ElegirLectura({ onElegir }: { onElegir: (origen: OrigenDocumento) => void }) {
  return (
    <Pantalla contentStyle={styles.contenido}>
      <View style={styles.cabecera}>
        <Text variant="title">Escanear documento</Text>
        <Text tone="muted">Elige cómo quieres registrar el documento de identidad</Text>
      </View>
      {OPCIONES.map(({ origen, titulo, texto, distintivo }) => {
        const { icono, color } = ORIGENES[origen];
        return (
          <Pressable
            key={origen}
            accessibilityRole="button"
            onPress={() => onElegir(origen)}
            style={({ pressed }) => [styles.opcion, pressed && styles.pulsada]}
          >
            <View style={[styles.icono, { backgroundColor: `${color}18` }]}>
              <Icono name={icono} size={24} color={color} />
            </View>
            <View style={styles.textos}>
              <Text variant="headline">{titulo}</Text>
              <Text variant="caption" tone="muted">
                {texto}
              </Text>
              {distintivo ? (
                <Text variant="caption" strong tone="success" style={styles.distintivo}>
                  {distintivo}
                </Text>
              ) : null}
            </View>
            <Icono name="chevron-right" color={slate[400]} />
          </Pressable>
        );
      })}
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  contenido: { maxWidth: 560, gap: space.m },
  cabecera: { gap: space.xs, marginBottom: space.s },
  opcion: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: slate[50],
  },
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
