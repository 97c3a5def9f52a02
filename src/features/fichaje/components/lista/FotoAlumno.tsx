import { StyleSheet, View } from 'react-native';

import { iniciales } from '@/shared/format/texto';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

import { useFotoAlumno } from '../../queries';

interface FotoAlumnoProps {
  inscripcionId: number;
  nombre: string;
  size?: number;
}

/** A student's round photo, or their initial. */
export function FotoAlumno({ inscripcionId, nombre, size = 40 }: FotoAlumnoProps) {
  const { data: uri } = useFotoAlumno(inscripcionId);
  return (
    <View aria-hidden style={[styles.disco, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text
        tone="white"
        allowFontScaling={false}
        style={[styles.inicial, { fontSize: size * 0.42, lineHeight: size * 0.6 }]}
      >
        {iniciales(nombre).charAt(0)}
      </Text>
      {/* Each download has the address of the one before it, and a list hands its rows on to other students. */}
      {uri ? <Imagen key={uri} source={{ uri }} cachePolicy="none" style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  disco: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: tone.navy },
  inicial: { fontWeight: '700' },
});
