import { StyleSheet, View } from 'react-native';

import { type SesionCurso, TipoCursoIcono } from '@/features/agenda';

import { tinteSesion } from '../../rules/textos';

/** The icon of a session's course on a round tile of its colour. */
export const IconoSesion = ({ sesion, size }: { sesion: SesionCurso; size: number }) => (
  <View
    style={[
      styles.tile,
      { width: size, height: size, borderRadius: size / 2, backgroundColor: tinteSesion(sesion) },
    ]}
  >
    <TipoCursoIcono sesion={sesion} size={size * 0.6} />
  </View>
);

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
