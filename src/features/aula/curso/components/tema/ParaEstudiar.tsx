/*
 * Lists what a topic offers to watch or read, and plays the chosen video above the list. Pressing
 * a video stores its id and address in local state, which brings up the player and the button to
 * mark it; pressing an article is passed to the parent. Nothing is drawn for a topic without
 * contents.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { aprendeVideoUri, type TemaCurso, useMarcarAprendido } from '@/features/aula/base';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { space } from '@/shared/ui/theme/tokens';

import { BotonMarcar } from '../BotonMarcar';
import { VideoAprende } from '../VideoAprende';
import { FilaContenido } from './FilaContenido';

interface ParaEstudiarProps {
  contenidos: TemaCurso['contenidos'];
  token: string | undefined;
  onAbrirArticulo: (id: number) => void;
}

/** The videos and articles of a topic; a video plays above them. */
export function ParaEstudiar({ contenidos, token, onAbrirArticulo }: ParaEstudiarProps) {
  // The address stays as it was chosen: a renewed token in it would start the video again.
  const [video, setVideo] = useState<{ id: number; uri: string } | null>(null);
  // Stays above the early return, because React needs the same hooks in the same order on every
  // render.
  const marcar = useMarcarAprendido();
  // One mutation serves all the videos, so its outcome has to be matched to the one on screen.
  // After marking video 4 and choosing video 9, variables.id is 4 and deEste is false, so neither
  // the success text nor the error of video 4 appears under video 9.
  const deEste = marcar.variables?.id === video?.id;
  if (contenidos.length === 0) return null;

  // Without a token there is no address to build, and the press does nothing.
  const elegir = (id: number) => token && setVideo({ id, uri: aprendeVideoUri(id, token) });
  return (
    <View style={styles.block}>
      <TituloSeccion>Para estudiar</TituloSeccion>
      {video !== null && (
        <View style={styles.player}>
          <VideoAprende uri={video.uri} />
          <BotonMarcar
            texto={deEste && marcar.isSuccess ? 'Marcado como aprendido' : 'Marcar como aprendido'}
            enviando={marcar.isPending}
            error={deEste ? marcar.error : null}
            onPress={() => marcar.mutate({ tipo: 'video', id: video.id, marcar: true })}
          />
        </View>
      )}
      {contenidos.map((contenido) => {
        // Both the key and elegido use tipo as well as id, so a video and an article with the same
        // number are not confused.
        const { tipo, id } = contenido;
        return (
          <FilaContenido
            key={`${tipo}-${id}`}
            contenido={contenido}
            elegido={tipo === 'video' && id === video?.id}
            onPress={() => (tipo === 'video' ? elegir(id) : onAbrirArticulo(id))}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.s },
  player: { gap: space.m, paddingVertical: space.s },
});
