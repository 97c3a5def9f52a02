/*
 * Asks for consent before the capture goes on. The texts come from the context, while the tick and
 * the open information sheet are local state. Ticking reports nothing; the parent hears of the yes
 * when the continue button is pressed, and answers through `ocupado` and `error`.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/BotonIcono';
import { Hoja } from '@/shared/ui/Hoja';
import { Icono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/tokens';

import type { ContextoCaptura } from '../types';
import { Aviso, AZUL, Boton, Cabecera, Columna, estilos } from './kit';

interface PasoConsentimientoProps {
  contexto: ContextoCaptura;
  /**
   * The parent's work is under way: the button shows it as loading.
   */
  ocupado: boolean;
  /**
   * Drawn between the checkbox and the button; an empty text draws nothing.
   */
  error?: string;
  /**
   * Carries no value: the button is disabled while the box is unticked, so the call itself means
   * yes.
   */
  onAceptar: () => void;
}

/** What happens to the person's data, and their yes to it. */
export function PasoConsentimiento({ contexto, ocupado, error, onAceptar }: PasoConsentimientoProps) {
  const { nombre_pila, oficina, finalidad, consentimiento } = contexto;
  // The context gives just the starting value, so someone who had accepted before finds the box
  // ticked. A later change of the context does not move it, and unticking stays on this screen.
  const [aceptado, setAceptado] = useState(consentimiento.aceptado);
  // The sheet stays in the tree and is shown through `visible`, so opening or closing it leaves
  // the tick alone.
  const [informando, setInformando] = useState(false);
  return (
    <Columna>
      <Cabecera
        titulo={`Hola, ${nombre_pila}`}
        subtitulo={`${oficina} necesita tus datos para ${finalidad}.`}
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
      <Informacion
        visible={informando}
        consentimiento={consentimiento}
        onCerrar={() => setInformando(false)}
      />
    </Columna>
  );
}

interface InformacionProps {
  visible: boolean;
  /**
   * Taken from the context's type, so the sheet follows any change to the consent's fields.
   */
  consentimiento: ContextoCaptura['consentimiento'];
  /**
   * Serves both the sheet's own closing and the cross in its header.
   */
  onCerrar: () => void;
}

/**
 * Shows the full text and its version, where the step itself has the short one. The sheet's own
 * scrolling is off because the text has a `ScrollView`: the title and the cross stay in place
 * while a long text moves.
 */
function Informacion({ visible, consentimiento, onCerrar }: InformacionProps) {
  return (
    <Hoja
      visible={visible}
      onClose={onCerrar}
      label="Información sobre tus datos"
      etiquetaCerrar="Volver al consentimiento"
      scroll={false}
      style={styles.hoja}
    >
      <View style={styles.cabecera}>
        <Text variant="headline" accessibilityRole="header">
          Información sobre tus datos
        </Text>
        <BotonIcono icon="x" label="Cerrar" onPress={onCerrar} />
      </View>
      <ScrollView contentContainerStyle={styles.informacion}>
        <Text style={estilos.parrafo}>{consentimiento.completo}</Text>
        <Text variant="caption" tone="muted">
          {`Versión ${consentimiento.version}`}
        </Text>
      </ScrollView>
    </Hoja>
  );
}

/**
 * In a style array the later entry wins: `marcada` must follow `casilla` to replace its grey
 * border and white background. The box is 26 wide, but the whole row with its text takes the
 * press.
 */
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
  cabecera: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: space.l,
    paddingRight: space.s,
  },
  // As high as a sheet can be, however short the text.
  hoja: { height: '100%' },
  informacion: { gap: space.l, padding: space.l },
});
