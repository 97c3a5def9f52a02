/*
 * Shows the slides of a theory deck as numbered text cards and, when the student came from a
 * course piece, a button to mark that piece as learned. The route carries two separate ids: the
 * deck's, which loads the text, and the piece's, which is what gets marked.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useAulaAcceso, useMarcarAprendido, useTeoria } from '@/features/aula/base';
import { enteroDe } from '@/shared/navigation/enteroDe';
import { useVolver } from '@/shared/navigation/useVolver';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

import { BotonMarcar } from '../components/BotonMarcar';
import { Contenido } from '../components/Contenido';

/** The text of one theory deck, slide by slide. */
export function TeoriaScreen() {
  const volver = useVolver();
  const parametros = useLocalSearchParams<{ id: string; pieza?: string }>();
  const mazo = enteroDe(parametros.id);
  // Null when the route names no piece. The text can still be read then, but the footer with the
  // button is left out, as there would be nothing to mark.
  const pieza = enteroDe(parametros.pieza);
  const token = useAulaAcceso().data?.token;
  const consulta = useTeoria(token, mazo);
  // Marks the piece, not the deck, so the id sent is `pieza` and never `mazo`.
  const marcar = useMarcarAprendido();

  // Contenido is told to take 403 as well as 404 for an absent deck, so a refused one gets the
  // lock notice too. Slides whose text is missing or blank are filtered out before numbering: of
  // "A", " " and "B", the student sees 1 and 2. That filter is also what makes `textoVisible!`
  // hold in renderItem. Keys are positions in the filtered list.
  return (
    <Pantalla scroll={false}>
      <Contenido
        consulta={consulta}
        imposible={mazo === null}
        estadosAusente={[403, 404]}
        ausente={{ icon: 'lock', title: 'Esta teoría aún no está disponible' }}
        onVolver={volver}
      >
        {({ tema, slides }) => (
          <Lista
            data={slides.filter(({ textoVisible }) => textoVisible?.trim())}
            keyExtractor={(_, index) => String(index)}
            gap={space.m}
            renderItem={({ item, index }) => (
              <Diapositiva numero={index + 1} texto={item.textoVisible!.trim()} />
            )}
            empty={<Text tone="muted">Este tema no tiene diapositivas de texto.</Text>}
            ListHeaderComponent={
              <Text variant="title" role="heading" style={styles.title}>
                {tema.titulo}
              </Text>
            }
            ListFooterComponent={
              pieza === null ? null : (
                <View style={styles.mark}>
                  <BotonMarcar
                    enviando={marcar.isPending}
                    hecho={marcar.isSuccess}
                    error={marcar.error}
                    onPress={() => marcar.mutate({ tipo: 'pieza', id: pieza, marcar: true })}
                  />
                </View>
              )
            }
          />
        )}
      </Contenido>
    </Pantalla>
  );
}

/**
 * The number is that of the slide as shown, counted after the filter, and may be lower than its
 * place in the deck.
 */
const Diapositiva = ({ numero, texto }: { numero: number; texto: string }) => (
  <View style={styles.slide}>
    <Text variant="caption" strong figures tone="muted">
      {String(numero)}
    </Text>
    <Text variant="headline" style={styles.text}>
      {texto}
    </Text>
  </View>
);

/**
 * `text` sets the weight back to normal, so that a slide keeps the headline's size without reading
 * as a heading.
 */
const styles = StyleSheet.create({
  title: { paddingBottom: space.l },
  slide: { gap: space.s, padding: space.l, borderRadius: radius.l, backgroundColor: slate[50] },
  text: { fontWeight: '400', lineHeight: 27 },
  mark: { paddingTop: space.xl },
});
