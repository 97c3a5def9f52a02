/*
 * Shows one capture with its thumbnail, its state and the buttons that fit that state.
 * estadoCaptura chooses the icon and colour and decides whether a retry is offered, while a stored
 * 409 answer adds the buttons of Decisiones. During an upload a spinner takes the icon's place and
 * the buttons go. The row changes no capture itself: its buttons call back to the parent.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Pildora } from '@/features/finanzas/base';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { type Captura, estadoCaptura, textoEstadoCaptura } from '../../rules/captura/captura';
import { Miniatura } from './Miniatura';

/**
 * The row gathers these callbacks in a rest object and spreads them into Decisiones, so a new one
 * reaches both.
 */
interface Acciones {
  onReintentar: () => void;
  onDescartar: () => void;
  /** Left out where the invoice's company is no longer the user's. */
  onAbrir?: (facturaId: number) => void;
  onRegistrarAlli: (codigo: string) => void;
  onRegistrarAqui: () => void;
}

interface CapturaPendienteRowProps extends Acciones {
  captura: Captura;
  subiendo: boolean;
  /**
   * The time against which the capture is judged. The state and its text get the same value, so
   * the icon and the words agree.
   */
  ahora: number;
}

const NORMAL = { icono: 'upload-cloud', color: tone.muted } as const;
/**
 * Each state that estadoCaptura can return needs an entry, since the row destructures the result
 * unchecked. "esperando" and "pendiente" look alike, but only the first offers a retry.
 */
const SENAS = {
  conflicto: { icono: 'alert-triangle', color: tone.warning },
  agotada: { icono: 'x-circle', color: tone.danger },
  esperando: NORMAL,
  pendiente: NORMAL,
} as const;

/** A capture that is still on the phone, and what can be done about it. */
export function CapturaPendienteRow({ captura, subiendo, ahora, ...acciones }: CapturaPendienteRowProps) {
  const estado = estadoCaptura(captura, ahora);
  const { icono, color } = SENAS[estado];
  return (
    <View role="group" aria-label={captura.nombre} style={styles.fila}>
      <View style={styles.cabeza}>
        <Miniatura nombre={captura.uri_local} mime={captura.mime} />
        <View style={styles.textos}>
          <Text strong numberOfLines={1}>
            {captura.nombre}
          </Text>
          <View style={styles.estado}>
            {subiendo ? (
              <ActivityIndicator size="small" color={color} />
            ) : (
              <Icono name={icono} size={16} color={color} />
            )}
            <Text variant="caption" numberOfLines={3} style={[styles.textos, { color }]}>
              {subiendo ? 'Subiendo…' : textoEstadoCaptura(captura, ahora)}
            </Text>
          </View>
        </View>
      </View>
      {subiendo ? null : (
        <View style={styles.botones}>
          {captura.respuesta_409 ? <Decisiones conflicto={captura.respuesta_409} {...acciones} /> : null}
          {estado === 'agotada' || estado === 'esperando' ? (
            <Boton texto="Reintentar" onPress={acciones.onReintentar} />
          ) : null}
          <Boton
            rojo
            texto={estado === 'conflicto' ? 'Quitar' : 'Descartar'}
            onPress={acciones.onDescartar}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Turns the platform's refusal into buttons; the first condition that holds wins. Where none does,
 * it draws nothing and the row's own buttons remain.
 */
function Decisiones({
  conflicto,
  ...acciones
}: Acciones & { conflicto: NonNullable<Captura['respuesta_409']> }) {
  const { error, factura_id, empresa, empresa_sugerida } = conflicto;
  const { onAbrir, onDescartar, onRegistrarAlli, onRegistrarAqui } = acciones;
  const codigo = empresa_sugerida?.codigo;
  // Opening needs both an invoice id and onAbrir. If either is missing, the case falls through to
  // the null further down.
  if (error === 'ya_registrada' && factura_id !== null && onAbrir)
    return <Boton texto="Abrir" onPress={() => onAbrir(factura_id)} />;
  // The invoice is already in the other company, so a tap only discards the capture. Without a
  // name in empresa the button reads "Ya está en la otra sociedad".
  if (error === 'ya_registrada_en_destino')
    return <Boton texto={`Ya está en ${empresa ?? 'la otra sociedad'}`} onPress={onDescartar} />;
  // A codigo that is not empty also proves that empresa_sugerida is there, which the button's text
  // below relies on.
  if (error !== 'empresa_equivocada' || !codigo) return null;
  return (
    <>
      <Boton
        texto={`Registrar en ${empresa_sugerida.nombre ?? codigo}`}
        onPress={() => onRegistrarAlli(codigo)}
      />
      <Boton texto="Registrar aquí" onPress={onRegistrarAqui} />
    </>
  );
}

/**
 * The wrapper calls onPress without arguments, so nothing that Pildora passes reaches the
 * callbacks.
 */
const Boton = ({ texto, rojo, onPress }: { texto: string; rojo?: boolean; onPress: () => void }) => (
  <Pildora accessibilityLabel={texto} onPress={() => onPress()}>
    <Text variant="caption" strong tone={rojo ? 'danger' : 'ink'} style={styles.etiqueta}>
      {texto}
    </Text>
  </Pildora>
);

const styles = StyleSheet.create({
  fila: { padding: space.m, borderRadius: radius.m, backgroundColor: tone.warningSoft },
  cabeza: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  textos: { flex: 1, gap: 2 },
  estado: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  botones: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.s,
    marginTop: space.xs,
    marginBottom: -space.xs,
  },
  etiqueta: { flexShrink: 1 },
});
