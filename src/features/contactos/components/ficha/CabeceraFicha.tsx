/*
 * Builds the top of a contact's sheet from data its parent has already loaded: portrait, name,
 * state badge and one badge for each row that serviciosParaFicha makes of the services. It fetches
 * no contact data and keeps no state, so it follows its props, and an empty services list simply
 * leaves those badges out.
 */
import { StyleSheet, View } from 'react-native';

import { iniciales } from '@/shared/format/texto';
import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { fontSize, radius, space } from '@/shared/ui/theme/tokens';

import { colorEstado } from '../../rules/ficha/datos';
import { serviciosParaFicha } from '../../rules/ficha/servicios';
import type { FichaContacto, ServicioContacto } from '../../services/contactos';
import { rutaFoto } from '../../services/documentos';
import { InsigniaServicio } from './InsigniaServicio';

interface CabeceraFichaProps {
  id: number;
  ficha: FichaContacto;
  servicios: ServicioContacto[];
}

/** Who the contact is, and what they have with the school. */
export function CabeceraFicha({ id, ficha, servicios }: CabeceraFichaProps) {
  // Either photo field is enough to ask for the picture, but only foto_file_id goes into the
  // route. With neither, the path is null and the initials are what ImagenPrivada has to show.
  const { nombre_completo, estado, foto_file_id, foto_path } = ficha;
  // The badge background is the state's colour with "1a" appended as alpha, 26 of 255 or about a
  // tenth. This works only while colorEstado returns six-digit hex: "#112233" becomes "#1122331a",
  // whereas a colour name would become invalid.
  return (
    <View style={styles.cabecera}>
      <ImagenPrivada
        path={foto_file_id || foto_path ? rutaFoto(id, foto_file_id) : null}
        label="Foto del contacto"
        initials={iniciales(nombre_completo)}
        initialsSize={fontSize.title}
        style={styles.retrato}
      />
      <View style={styles.textos}>
        <Text variant="headline" accessibilityRole="header" numberOfLines={2}>
          {nombre_completo || 'Sin nombre'}
        </Text>
        <View style={styles.insignias}>
          {estado ? (
            <Insignia color={colorEstado(estado)} background={`${colorEstado(estado)}1a`}>
              {estado}
            </Insignia>
          ) : null}
          {serviciosParaFicha(servicios).map((fila, i) => (
            <InsigniaServicio key={i} {...fila} />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cabecera: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  retrato: { width: 72, height: 90, borderRadius: radius.m },
  textos: { flex: 1, gap: space.s },
  insignias: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
});
