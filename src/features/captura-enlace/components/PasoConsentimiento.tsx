import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import type { ContextoCaptura } from '../types';
import { Aviso, AZUL, Boton, Cabecera, Columna, estilos } from './kit';

interface PasoConsentimientoProps {
  contexto: ContextoCaptura;
  ocupado: boolean;
  error?: string;
  onAceptar: () => void;
}

/** What happens to the person's data, and their yes to it. */
export function PasoConsentimiento({ contexto, ocupado, error, onAceptar }: PasoConsentimientoProps) {
  const { nombre_pila, oficina, finalidad, consentimiento } = contexto;
  const [aceptado, setAceptado] = useState(consentimiento.aceptado);
  const [informando, setInformando] = useState(false);
  return (
    <Columna>
      <Cabecera
        titulo={nombre_pila ? `Hola, ${nombre_pila}` : 'Hola'}
        subtitulo={`${oficina} necesita tus datos${finalidad && ` para ${finalidad}`}.`}
      />
      <View style={estilos.tarjeta}>
        <Text style={estilos.tituloTarjeta}>Antes de empezar</Text>
        <Text style={estilos.parrafo}>{consentimiento.corto}</Text>
        <Pressable accessibilityRole="button" onPress={() => setInformando(true)} style={styles.enlace}>
          <Icono name="info" size={18} color={AZUL} />
          <Text strong style={{ color: AZUL }}>
            Más información
          </Text>
        </Pressable>
      </View>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={aceptado}
        onPress={() => setAceptado(!aceptado)}
        style={styles.aceptacion}
      >
        <View style={[styles.casilla, aceptado && styles.marcada]}>
          {aceptado ? <Icono name="check" size={18} color={tone.white} /> : null}
        </View>
        <Text style={estilos.crece}>{consentimiento.aceptacion}</Text>
      </Pressable>
      {error ? <Aviso tipo="error" texto={error} /> : null}
      <Boton
        texto="Continuar"
        icono="arrow-right"
        deshabilitado={!aceptado}
        cargando={ocupado}
        onPress={onAceptar}
      />
      <HojaCompleta
        visible={informando}
        title="Información sobre tus datos"
        onClose={() => setInformando(false)}
      >
        <Text style={estilos.parrafo}>{consentimiento.completo}</Text>
        <Text variant="caption" tone="muted">
          {`Versión ${consentimiento.version}`}
        </Text>
      </HojaCompleta>
    </Columna>
  );
}

const styles = StyleSheet.create({
  enlace: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touchTarget },
  aceptacion: { flexDirection: 'row', gap: space.m, paddingVertical: space.s, paddingHorizontal: space.xs },
  casilla: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 26,
    borderWidth: 2,
    borderColor: slate[400],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  marcada: { borderColor: AZUL, backgroundColor: AZUL },
});
