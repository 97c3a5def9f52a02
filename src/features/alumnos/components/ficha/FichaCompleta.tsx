/*
 * Lays out a loaded card as one scrolling column: a read-only notice where it applies, the overall
 * figure, then the blocks. It joins three hooks that work on the same screen: one holds the drafts
 * and sends gradings, one scrolls to the requested block, and one keeps an open note editor in
 * sight. The last two share a single scroll view.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Card } from '@/shared/ui/basics/Card';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import { useEdicionFicha } from '../../hooks/useEdicionFicha';
import { useIrAlBloque } from '../../hooks/useIrAlBloque';
import { useNotaALaVista } from '../../hooks/useNotaALaVista';
import { resumenFicha, semaforoColor } from '../../rules/resumenFicha';
import type { AnclaFicha, FichaDgt } from '../../services/ficha';
import { CabeceraFicha } from './CabeceraFicha';
import { FichaBloqueCard } from './FichaBloqueCard';

interface FichaCompletaProps {
  ancla: AnclaFicha;
  ficha: FichaDgt;
  /** The block to open and scroll to. */
  bloquePedido: number | null;
}

/** A record card that has been loaded, with all its blocks. */
export function FichaCompleta({ ancla, ficha, bloquePedido }: FichaCompletaProps) {
  const { bottom } = useSafeAreaInsets();
  // Held here and not in the blocks, so drafts survive when a block is closed. Each editor that
  // closes raises edicion.cierres, and as a key this mounts a fresh SegundoToque.
  const edicion = useEdicionFicha(ancla);
  // colocado sits on the direct children of the content view, because onLayout gives y relative to
  // the parent and scrollTo needs it relative to the content.
  const { scrollRef, colocado } = useIrAlBloque(bloquePedido, ficha);
  // Editors are measured against the view of contenidoRef; collapsable={false} there keeps Android
  // from flattening it away.
  const { contenidoRef, mostrarNota, vigias } = useNotaALaVista(scrollRef);
  // dominado is the share of mastered skills, not an average of levels: 2 mastered out of 4 give
  // 50.
  const { dominado, dominados, totalItems } = resumenFicha(ficha);
  return (
    <>
      <ScrollView ref={scrollRef} keyboardShouldPersistTaps="handled" {...vigias}>
        <View
          ref={contenidoRef}
          collapsable={false}
          style={[styles.contenido, { paddingBottom: space.xl + bottom }]}
        >
          {ficha.puede_escribir ? null : (
            <LineaAviso tone="warning" icon="lock">
              Solo lectura — sin asignación activa
            </LineaAviso>
          )}
          <Card padding="none">
            <CabeceraFicha
              rotulo="Ficha DGT permiso B"
              porcentaje={dominado}
              medida="dominado"
              detalle={`${dominados} de ${totalItems} ítems`}
              color={semaforoColor('verde')}
            />
          </Card>
          {ficha.catalogo.map((bloque) => (
            <View key={bloque.numero} onLayout={(event) => colocado(bloque.numero, event)}>
              <FichaBloqueCard
                bloque={bloque}
                valores={ficha.valores}
                puedeEscribir={ficha.puede_escribir}
                defaultOpen={bloque.numero === bloquePedido}
                edicion={edicion}
                onMostrarNota={mostrarNota}
              />
            </View>
          ))}
        </View>
      </ScrollView>
      {/* A skill comes up under the finger when the card opens or an editor closes: a second tap would grade it. */}
      <SegundoToque key={edicion.cierres} />
    </>
  );
}

const styles = StyleSheet.create({ contenido: { ...columna, gap: space.m, padding: gutter } });
