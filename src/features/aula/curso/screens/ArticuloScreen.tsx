/*
 * Shows one article and lets the student mark it as learned. The id from the route and the token
 * from the classroom access feed the article query, and Contenido hands the loaded title and text
 * to the render function. The text is cut into blocks by markdownABloques, and BloqueArticulo
 * draws them one under the other.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useArticulo, useAulaAcceso, useMarcarAprendido } from '@/features/aula/base';
import { enteroDe } from '@/shared/navigation/enteroDe';
import { useVolver } from '@/shared/navigation/useVolver';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

import { BotonMarcar } from '../components/BotonMarcar';
import { Contenido } from '../components/Contenido';
import { type Bloque, markdownABloques } from '../rules/markdownABloques';

export function ArticuloScreen() {
  const volver = useVolver();
  // A null id ends up in `imposible` below. The `articuloId!` in onPress relies on Contenido not
  // drawing its children in that case.
  const articuloId = enteroDe(useLocalSearchParams<{ id: string }>().id);
  const token = useAulaAcceso().data?.token;
  const consulta = useArticulo(token, articuloId);
  // One mutation feeds the whole button: pending, done and error are read from it, so nothing else
  // has to remember that the article was marked.
  const marcar = useMarcarAprendido();

  return (
    <Contenido
      consulta={consulta}
      imposible={articuloId === null}
      ausente={{ icon: 'file', title: 'Este artículo no está disponible' }}
      onVolver={volver}
    >
      {({ titulo, contenido }) => (
        <Pantalla contentStyle={styles.page}>
          <Text variant="title" role="heading">
            {titulo}
          </Text>
          {markdownABloques(contenido).map((bloque, i) => (
            <BloqueArticulo key={i} {...bloque} />
          ))}
          <View style={styles.mark}>
            <BotonMarcar
              enviando={marcar.isPending}
              hecho={marcar.isSuccess}
              error={marcar.error}
              onPress={() => marcar.mutate({ tipo: 'articulo', id: articuloId!, marcar: true })}
            />
          </View>
        </Pantalla>
      )}
    </Contenido>
  );
}

/**
 * Blocks are keyed by their position, which works because they hold no state of their own.
 * Anything that is neither a title nor a paragraph falls through to the bulleted row, so a further
 * block type would also come out as a list item until it gets a branch here.
 */
function BloqueArticulo({ tipo, texto }: Bloque) {
  if (tipo === 'titulo')
    return (
      <Text variant="headline" role="heading" style={styles.heading}>
        {texto}
      </Text>
    );
  if (tipo === 'parrafo') return <Text style={styles.text}>{texto}</Text>;
  return (
    <View style={styles.item}>
      <Text style={styles.text}>•</Text>
      <Text style={[styles.text, styles.itemText]}>{texto}</Text>
    </View>
  );
}

/**
 * `itemText` takes the width left beside the bullet, so the wrapped lines of a long item stay
 * aligned with its first line.
 */
const styles = StyleSheet.create({
  page: { gap: space.m },
  heading: { paddingTop: space.m },
  text: { fontSize: 17, lineHeight: 27 },
  item: { flexDirection: 'row', gap: space.s, paddingLeft: space.xs },
  itemText: { flex: 1 },
  mark: { paddingTop: space.xl },
});
