/*
 * Shows a student's card in short: one overall figure, then a row for each block with its count
 * and its level as chevrons. The outer component runs the query and leaves waiting and failure to
 * Carga; the inner one gets a loaded card and derives its figures from it at each render. Nothing
 * is edited here: a tap only passes the block's number to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Carga } from '@/shared/ui/states/Carga';
import { slate, space } from '@/shared/ui/theme/tokens';

import { useFichaDgt } from '../../queries';
import {
  calcularResumenBloque,
  colorDominio,
  nivelDePorcentaje,
  resumenFicha,
} from '../../rules/resumenFicha';
import type { AnclaFicha, FichaDgt } from '../../services/ficha';
import { CabeceraFicha } from './CabeceraFicha';
import { ChevronScale } from './ChevronScale';
import { MonoIcon } from './MonoIcon';

/**
 * Gets the block's own numero, not its place in the list.
 */
type OnBloque = (numero: number) => void;

/** The record card on a student's page: how far they are, and a row that opens each block. */
export function FichaResumenCompacto({ anchor, onBloque }: { anchor: AnclaFicha; onBloque: OnBloque }) {
  // Reads the cache entry that gradings write to, so a level tapped on the full card shows here
  // without a new request.
  const consulta = useFichaDgt(anchor);
  return (
    <Card padding="none">
      <Carga query={consulta} loadingText="Cargando ficha…" error={{ title: 'No se pudo cargar la ficha' }}>
        {(ficha) => <Resumen ficha={ficha} onBloque={onBloque} />}
      </Carga>
    </Card>
  );
}

function Resumen({ ficha, onBloque }: { ficha: FichaDgt; onBloque: OnBloque }) {
  // dominio also credits levels that fall short of mastery, so it can differ from the share in the
  // detail line: levels 5, 4, 2 and 0 give 51, while 2 of 4 mastered would be 50.
  const total = resumenFicha(ficha);
  return (
    <>
      <CabeceraFicha
        rotulo="Ficha DGT"
        porcentaje={total.dominio}
        medida="dominio"
        detalle={`${total.dominados} de ${total.totalItems} ítems dominados`}
        color={colorDominio(total.dominio)}
      />
      {ficha.catalogo.map((bloque) => {
        // The chevrons show the block's percentage turned back into a level: a block with the
        // levels 4 and 0 has 38 percent and fills 2 of the 5.
        const { numero, dominados, totalItems, porcentaje } = calcularResumenBloque(bloque, ficha.valores);
        return (
          <Pressable
            key={numero}
            accessibilityRole="button"
            onPress={() => onBloque(numero)}
            style={({ pressed }) => [styles.fila, pressed && styles.pulsada]}
          >
            <MonoIcon k={bloque.iconKey} size={18} />
            <View style={styles.textos}>
              <Text>
                <Text strong>{`${numero} · `}</Text>
                {bloque.displayName}
              </Text>
              <Text variant="caption" tone="muted" figures>{`${dominados} de ${totalItems} dominados`}</Text>
            </View>
            <ChevronScale valor={nivelDePorcentaje(porcentaje)} segW={8} segH={10} gap={1.5} />
            <Icono name="chevron-right" color={slate[400]} />
          </Pressable>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.m,
    paddingLeft: space.l,
    paddingRight: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
  pulsada: { backgroundColor: slate[100] },
  textos: { flex: 1, marginLeft: space.xs },
});
