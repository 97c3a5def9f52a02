/*
 * Shows one block as a card: a header with its count and traffic light, and under it the rows of
 * its skills while it is open. The card itself holds little more than whether it is open. Levels
 * and notes come from valores, and drafts live in edicion, which the parent owns, so closing the
 * card unmounts the editors without losing what was typed in them. Taps and saved notes leave
 * through edicion.onEvaluar.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { EdicionFicha } from '../../hooks/useEdicionFicha';
import type { MostrarNota } from '../../hooks/useNotaALaVista';
import { calcularResumenBloque, itemsDe, semaforoColor } from '../../rules/resumenFicha';
import type { BloqueFicha, FichaDgt } from '../../services/ficha';
import { FichaItemRow } from './FichaItemRow';
import { MonoIcon } from './MonoIcon';

interface FichaBloqueCardProps {
  bloque: BloqueFicha;
  valores: FichaDgt['valores'];
  puedeEscribir: boolean;
  defaultOpen: boolean;
  edicion: EdicionFicha;
  onMostrarNota: MostrarNota;
}

/** One block of the record card, which opens to its skills. */
export function FichaBloqueCard({
  bloque,
  valores,
  puedeEscribir,
  defaultOpen,
  edicion,
  onMostrarNota,
}: FichaBloqueCardProps) {
  const { numero, dominados, totalItems, semaforo } = calcularResumenBloque(bloque, valores);
  // defaultOpen counts at mount only; from then on the header's taps and the returned notes
  // decide.
  const [abierto, setAbierto] = useState(defaultOpen);

  // A note that comes back unsaved opens its block, or its editor would not be seen.
  const devueltas = itemsDe(bloque).filter(({ slug }) => edicion.sinGuardar[slug] !== undefined).length;
  // The number of returned notes at the last render. It starts at 0, so a card that mounts with
  // one note already returned sees 1 against 0 and opens at once.
  const [vistas, setVistas] = useState(0);
  // State is set while rendering, which makes React render again before the children are drawn.
  // The condition is what ends this: the second pass finds both counts equal.
  if (devueltas !== vistas) {
    setVistas(devueltas);
    // Only a rise opens the card. When a returned note is saved or dropped, say from 2 to 1, the
    // count is followed but a card closed by hand stays closed.
    if (devueltas > vistas) setAbierto(true);
  }

  // Builds a skill's row and ties its callbacks to the slug. A tap on the level sends no
  // comentario_privado, which leaves the note as it is; a saved note sends the present level
  // along, with 1 in place of 0, and null for an emptied text.
  function fila(slug: string, displayName: string) {
    // A skill that was never graded has no entry in valores and is shown at level 0 without a
    // note.
    const { valor = 0, comentario_privado = null } = valores[slug] ?? {};
    const de = { apartado: slug, bloque: numero };
    return (
      <FichaItemRow
        key={slug}
        displayName={displayName}
        valor={valor}
        comentario={comentario_privado}
        puedeEscribir={puedeEscribir}
        borrador={edicion.borrador(slug)}
        onBorrador={(texto) => edicion.onBorrador(slug, texto)}
        onMostrarNota={onMostrarNota}
        onSelect={(nivel) => edicion.onEvaluar({ ...de, valor: nivel })}
        onGuardarComentario={(texto) =>
          edicion.onEvaluar({ ...de, valor: valor || 1, comentario_privado: texto || null })
        }
      />
    );
  }

  return (
    <Card padding="none">
      <Pressable
        accessibilityRole="button"
        aria-expanded={abierto}
        onPress={() => setAbierto(!abierto)}
        style={styles.cabecera}
      >
        <MonoIcon k={bloque.iconKey} size={22} />
        <View style={styles.titulo}>
          <View style={styles.numero}>
            <Text variant="caption" tone="muted" strong style={styles.mayusculas}>{`Bloque ${numero}`}</Text>
            <View style={[styles.semaforo, { backgroundColor: semaforoColor(semaforo) }]} />
          </View>
          <Text strong numberOfLines={2} maxFontSizeMultiplier={1.2}>
            {bloque.displayName}
          </Text>
        </View>
        <View style={styles.cuenta}>
          <Text variant="caption" tone="muted" maxFontSizeMultiplier={1}>
            Dominados
          </Text>
          <Text strong figures>
            {dominados}
            <Text style={styles.total}>{` / ${totalItems}`}</Text>
          </Text>
        </View>
        <Icono name={abierto ? 'chevron-up' : 'chevron-down'} color={slate[400]} />
      </Pressable>
      {abierto
        ? bloque.subapartados.map(({ slug, displayName, items }, i) => (
            <View key={slug ?? i}>
              <TituloSeccion capitals style={styles.subapartado}>
                {displayName}
              </TituloSeccion>
              {items.map((item) => fila(item.slug, item.displayName))}
            </View>
          ))
        : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.m },
  titulo: { flex: 1 },
  numero: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  mayusculas: { textTransform: 'uppercase' },
  semaforo: { width: 10, height: 10, borderRadius: 5 },
  cuenta: { alignItems: 'flex-end' },
  total: { fontWeight: '400', color: slate[500] },
  subapartado: { paddingVertical: space.s, paddingHorizontal: space.l, backgroundColor: slate[50] },
});
