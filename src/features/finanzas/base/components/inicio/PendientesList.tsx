/*
 * Draws a card with one row for each kind of pending work, in the order of `CLAVES_PENDIENTES`,
 * and a last line for waiting mails. The rows stand there even before the counts arrive, so the
 * card keeps its shape and each list can be opened. A tap hands the key of the row to the caller,
 * which decides where it leads. The mail line is only information: it cannot be pressed and is
 * left out at 0.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { Card } from '@/shared/ui/basics/Card';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { slate, space } from '@/shared/ui/theme/tokens';

import { TINTES } from '../../rules/estados';
import {
  type ClavePendiente,
  CLAVES_PENDIENTES,
  etiquetaPendiente,
  textoCorreosEnEspera,
} from '../../rules/pendientes';
import type { PendientesInicio } from '../../services/inicio';
import { IconoCirculo } from '../kit/IconoCirculo';

/**
 * `FilaPendiente` looks its icon up by key, so a new pending key needs an entry here too.
 */
const ICONOS = {
  por_revisar: 'inbox',
  por_conciliar: 'link',
  por_pagar: 'shopping-cart',
  cobros_vencidos: 'alert-circle',
} as const;

const NORMAL = { color: colors.primary, fondo: slate[100] };

interface PendientesListProps {
  /**
   * Null and undefined are treated alike: each row gets no count and shows a dash.
   */
  pendientes: PendientesInicio | null | undefined;
  onAbrir: (clave: ClavePendiente) => void;
}

/** The work that waits. Each row opens its list, whatever it counts. */
export const PendientesList = ({ pendientes, onAbrir }: PendientesListProps) => (
  <Card padding="none">
    <TituloSeccion capitals style={styles.titulo}>
      Pendiente
    </TituloSeccion>
    {CLAVES_PENDIENTES.map((clave, i) => (
      <View key={clave} style={i > 0 && styles.raya}>
        <FilaPendiente clave={clave} n={pendientes?.[clave]} onPress={() => onAbrir(clave)} />
      </View>
    ))}
    {pendientes && pendientes.correos_en_espera > 0 ? (
      <View style={[styles.correos, styles.raya]}>
        <View style={styles.sobre}>
          <Icono name="mail" size={16} color={slate[500]} />
        </View>
        <Text variant="caption" tone="muted" style={styles.texto}>
          {textoCorreosEnEspera(pendientes.correos_en_espera)}
        </Text>
      </View>
    ) : null}
  </Card>
);

/**
 * Keeps apart a count of 0 and a count that is missing. 0 is shown and spoken as a number, while
 * undefined gives a dash and "sin datos". Both are drawn in grey, as neither calls for action.
 */
function FilaPendiente({ clave, n, onPress }: { clave: ClavePendiente; n?: number; onPress: () => void }) {
  // A missing count takes the wording for 0, because the label needs some number to choose its
  // form.
  const etiqueta = etiquetaPendiente(clave, n ?? 0);
  // Only overdue collections turn red, and only when there are some: 3 gives red, 0 or a missing
  // count the normal colours.
  const tinte = clave === 'cobros_vencidos' && n ? TINTES.rojo : NORMAL;
  // A count that did not come is not spoken as 0.
  const hablado = n === undefined ? `${etiqueta}, sin datos` : `${n} ${etiqueta}`;
  return (
    <Fila label={hablado} hint="Abre la lista con ese filtro" style={styles.fila} onPress={onPress}>
      <IconoCirculo icono={ICONOS[clave]} {...tinte} size={32} />
      <Text variant="headline" figures style={[styles.cifra, n ? { color: tinte.color } : styles.gris]}>
        {n ?? '—'}
      </Text>
      <Text style={[styles.texto, !n && styles.gris]}>{etiqueta}</Text>
    </Fila>
  );
}

/**
 * `sobre` is 32 wide, like the circles of the rows, and `correos` repeats the left padding and the
 * gap of `fila`. Change them together, or the envelope no longer stands in line below the circles.
 */
const styles = StyleSheet.create({
  titulo: { paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.xs },
  raya: { borderTopWidth: 1, borderTopColor: slate[100] },
  fila: {
    gap: space.s,
    minHeight: 52,
    paddingLeft: space.l,
    paddingRight: space.s,
    borderWidth: 0,
    borderRadius: 0,
  },
  cifra: { minWidth: space.l, textAlign: 'right' },
  texto: { flex: 1 },
  gris: { color: slate[500] },
  correos: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  sobre: { alignItems: 'center', width: 32 },
});
