/*
 * Lists what a topic offers to study and plays the chosen video above the list. Pressing a video
 * row stores its id here, which brings up the player and the button that marks it as learned;
 * pressing an article row hands its id to the parent instead. The player also needs a token,
 * because its address is built from it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/Text';
import { space } from '@/shared/ui/tokens';

import { useMarcarAprendido } from '../../queries';
import { aprendeVideoUri } from '../../rules/direcciones';
import type { TemaCurso } from '../../services/aprende';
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
  // The id of the video on show; null until one is chosen. Choosing another replaces it.
  const [video, setVideo] = useState<number | null>(null);
  const marcar = useMarcarAprendido(token);
  // One mutation serves all the videos and remembers its last call. After marking video 5 and
  // switching to video 8, this is false, so the success or error of 5 does not appear under 8.
  const deEste = marcar.variables?.id === video;
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render.
  if (contenidos.length === 0) return null;
  return (
    <View style={styles.block}>
      <Text variant="headline" role="heading">
        Para estudiar
      </Text>
      {video !== null && token !== undefined && (
        <View style={styles.player}>
          <VideoAprende uri={aprendeVideoUri(video, token)} />
          <BotonMarcar
            texto={deEste && marcar.isSuccess ? 'Marcado como aprendido' : 'Marcar como aprendido'}
            enviando={marcar.isPending}
            error={deEste ? marcar.error : null}
            onPress={() => marcar.mutate({ tipo: 'video', id: video, marcar: true })}
          />
        </View>
      )}
      <View>
        {contenidos.map((contenido) => {
          // The kind is part of both the key and the highlight, so an article with the same id as
          // a video is not mistaken for it.
          const { tipo, id } = contenido;
          return (
            <FilaContenido
              key={`${tipo}-${id}`}
              contenido={contenido}
              elegido={tipo === 'video' && id === video}
              onPress={() => (tipo === 'video' ? setVideo(id) : onAbrirArticulo(id))}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.s },
  player: { gap: space.m, paddingVertical: space.s },
});
