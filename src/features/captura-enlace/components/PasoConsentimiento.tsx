/*
 * Greets the person, explains what their data are for and lets them go on once they have ticked
 * the acceptance. All the wording about consent comes from the context, short on the card and in
 * full in a sheet with its version. The tick lives here; the parent hears of it only through
 * onAceptar.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { HojaCompleta } from '@/shared/ui/layers/HojaCompleta';
import { space, touchTarget } from '@/shared/ui/theme/tokens';

import type { ContextoCaptura } from '../types';
import { Aviso, AZUL, Boton, Cabecera, Columna, estilos } from './kit';

interface PasoConsentimientoProps {
  contexto: ContextoCaptura;
  /**
   * While true the tick is locked and the button shows a spinner, so the acceptance cannot be
   * withdrawn or sent twice during the request.
   */
  ocupado: boolean;
  error?: string;
  /**
   * Carries no value: the button is disabled until the box is ticked, so being called at all is
   * the yes.
   */
  onAceptar: () => void;
}

/** What happens to the person's data, and their yes to it. */
export function PasoConsentimiento({ contexto, ocupado, error, onAceptar }: PasoConsentimientoProps) {
  // An empty finalidad leaves its phrase out, giving "Hola" and "… necesita tus datos." It has to
  // be a text, since null would be printed as a word.
  const { nombre_pila, oficina, finalidad, consentimiento } = contexto;
  // Taken from the context on the first render only, so someone who accepted before finds the box
  // ticked. A context that changes later does not move it.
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
      <FilaCasilla
        label={consentimiento.aceptacion}
        checked={aceptado}
        color={AZUL}
        disabled={ocupado}
        onToggle={() => setAceptado(!aceptado)}
      />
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
});
