/*
 * The building blocks shared by the capture steps: a scrolling column, a heading, buttons, notices
 * and labelled inputs, all drawing on one style sheet. None of them holds state; values and
 * callbacks come from the step that uses them. The steps also take the colour and the card styles
 * from here directly, so a change to estilos reaches beyond these components.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  ScrollView,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
} from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Cargando as CargandoComun } from '@/shared/ui/states/Cargando';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { fontSize, radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { AvisoCaptura } from '../types';

// Customers open these screens without knowing the app: they keep one look in every edition.
export const AZUL = KovriColors.blue;
export const VERDE = '#10b981';

interface BotonProps {
  texto: string;
  onPress: () => void;
  icono?: NombreIcono;
  variante?: 'primario' | 'secundario' | 'confirmar';
  deshabilitado?: boolean;
  cargando?: boolean;
}

/**
 * The variant picks the background, and a secondary button has none. While cargando is true a
 * spinner stands in for the icon and the text remains.
 */
export function Boton({
  texto,
  onPress,
  icono,
  variante = 'primario',
  deshabilitado = false,
  cargando = false,
}: BotonProps) {
  const secundario = variante === 'secundario';
  const color = secundario ? AZUL : tone.white;
  // Both reasons stop presses, but only deshabilitado turns the button grey. A busy button keeps
  // its colour, so it looks at work and not unavailable.
  const apagado = deshabilitado || cargando;
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={cargando}
      disabled={apagado}
      onPress={onPress}
      style={({ pressed }) => [
        estilos.boton,
        variante === 'primario' && { backgroundColor: AZUL },
        variante === 'confirmar' && { backgroundColor: VERDE },
        deshabilitado && !secundario && { backgroundColor: slate[400] },
        pressed && estilos.pulsado,
      ]}
    >
      {cargando ? <ActivityIndicator size="small" color={color} /> : null}
      {icono && !cargando ? <Icono name={icono} size={20} color={color} /> : null}
      <Text variant="headline" style={[estilos.textoBoton, { color }]}>
        {texto}
      </Text>
    </Pressable>
  );
}

/**
 * One entry for each tipo a notice can have. A new tipo in AvisoCaptura needs an entry here, or
 * Aviso would have nothing to take its colours from.
 */
const AVISOS = {
  error: { color: '#991b1b', fondo: '#fee2e2', icono: 'x-circle' },
  ok: { color: '#166534', fondo: '#dcfce7', icono: 'check-circle' },
  info: { color: '#92400e', fondo: '#fef3c7', icono: 'info' },
} as const;

/**
 * The polite live region lets Android's screen reader announce a notice that appears or changes,
 * without cutting off what it is saying.
 */
export function Aviso({ tipo, texto }: AvisoCaptura) {
  const { color, fondo, icono } = AVISOS[tipo];
  return (
    <View style={[estilos.aviso, { backgroundColor: fondo }]} accessibilityLiveRegion="polite">
      <Icono name={icono} size={20} color={color} />
      <Text style={[estilos.crece, { color }]}>{texto}</Text>
    </View>
  );
}

/**
 * Accepts the props of a TextInput except the ones for its value and changes. Those are renamed or
 * retyped here: onChange gets the text itself, not the native event.
 */
interface CampoTextoProps extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> {
  etiqueta: string;
  valor: string;
  onChange: (texto: string) => void;
  /**
   * Marks the field as wrong, whether it is empty or not. The message is chosen from valor: "  "
   * gives "Falta este dato" and "123" gives "Revisa este dato".
   */
  falta?: boolean;
}

export function CampoTexto({ etiqueta, valor, onChange, falta = false, ...entrada }: CampoTextoProps) {
  // The office may not take what was written either: nobody is to be told that a filled field is empty.
  const fallo = valor.trim() ? 'Revisa este dato' : 'Falta este dato';
  // The visible label is hidden from screen readers because the input carries the same words,
  // which would otherwise be read twice. The caller's props are spread after the defaults and can
  // replace them, but style comes last, so a style passed in has no effect.
  return (
    <View style={estilos.campo}>
      <Text variant="caption" strong tone="muted" style={estilos.etiqueta} aria-hidden>
        {etiqueta}
      </Text>
      <TextInput
        accessibilityLabel={etiqueta}
        accessibilityHint={falta ? fallo : undefined}
        value={valor}
        onChangeText={onChange}
        placeholderTextColor={slate[500]}
        selectionColor={AZUL}
        {...entrada}
        style={[estilos.entrada, falta && estilos.entradaFalta]}
      />
      {falta ? (
        <Text variant="caption" tone="danger">
          {fallo}
        </Text>
      ) : null}
    </View>
  );
}

export function Cabecera({ titulo, subtitulo }: { titulo: string; subtitulo?: string }) {
  return (
    <View style={estilos.cabecera}>
      <Text variant="title" style={estilos.titulo} accessibilityRole="header">
        {titulo}
      </Text>
      {subtitulo ? (
        <Text tone="muted" style={estilos.subtitulo}>
          {subtitulo}
        </Text>
      ) : null}
    </View>
  );
}

export const Cargando = ({ texto }: { texto: string }) => <CargandoComun text={texto} color={AZUL} />;

/** The scrolling column in which a step stands. */
export function Columna({ children }: { children: ReactNode }) {
  // With "handled", a tap on a button while the keyboard is open presses the button at once; by
  // default the first tap would only close the keyboard.
  return (
    <ScrollView
      style={estilos.crece}
      contentContainerStyle={estilos.contenido}
      keyboardShouldPersistTaps="handled"
    >
      <View style={estilos.columna}>{children}</View>
    </ScrollView>
  );
}

/**
 * The column takes the full width up to 480 and is centred beyond that: with 800 available it
 * stays at 480, with 328 it fills them. In style arrays the later entry wins, which is why
 * entradaFalta follows entrada and overrides just its border and background.
 */
export const estilos = StyleSheet.create({
  pantalla: { flex: 1, backgroundColor: '#f8fafc' },
  crece: { flex: 1 },
  contenido: { flexGrow: 1, alignItems: 'center', padding: space.l, paddingBottom: space.xl },
  columna: { width: '100%', maxWidth: 480, gap: space.l },
  cabecera: { alignItems: 'center', gap: space.s, paddingVertical: space.s },
  titulo: { textAlign: 'center' },
  subtitulo: { textAlign: 'center' },
  tarjeta: { gap: space.m, padding: space.l, borderRadius: radius.m, backgroundColor: tone.white },
  tituloTarjeta: { fontSize: fontSize.headline, fontWeight: '600' },
  parrafo: { color: tone.muted, lineHeight: 22 },
  icono: { alignItems: 'center', paddingTop: 64 },
  pie: { padding: space.m, textAlign: 'center', color: slate[500] },
  boton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    minHeight: 52,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.m,
  },
  textoBoton: { flexShrink: 1, textAlign: 'center' },
  pulsado: { opacity: 0.7 },
  aviso: { flexDirection: 'row', gap: space.s, padding: space.m, borderRadius: radius.m },
  campo: { gap: space.xs },
  etiqueta: { textTransform: 'uppercase', letterSpacing: 0.4 },
  entrada: {
    minHeight: 48,
    paddingHorizontal: space.m,
    borderWidth: 1.5,
    borderColor: slate[300],
    borderRadius: radius.s,
    backgroundColor: tone.white,
    fontSize: fontSize.headline,
    color: tone.ink,
  },
  entradaFalta: { borderColor: '#ef4444', backgroundColor: '#fef2f2' },
});
