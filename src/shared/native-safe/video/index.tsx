import { requireOptionalNativeModule } from 'expo';
import { createVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';

import type { VideoProps } from './types';

/** Whether this build plays videos at all. */
export const videoPresent = () => requireOptionalNativeModule('ExpoVideo') !== null;

function start({ source, picture = false }: VideoProps) {
  try {
    const player = createVideoPlayer(source);
    player.loop = picture;
    player.muted = picture;
    if (picture) {
      // Even a silent clip stops the music of an iPhone, and one without an end would keep the screen on for ever.
      player.audioMixingMode = 'mixWithOthers';
      player.keepScreenOnWhilePlaying = false;
    }
    player.play();
    return player;
  } catch {
    return null;
  }
}

/** Fills the box it is put into and plays at once; nothing when the player cannot be made. */
function Player(props: VideoProps) {
  const [player] = useState(() => start(props));
  useEffect(() => () => player?.release(), [player]);
  useEffect(() => {
    if (props.stopped) player?.pause();
  }, [player, props.stopped]);
  // The phone pauses every player when the app is left, and a picture has no button to go on with.
  useEffect(() => {
    if (!props.picture || props.stopped) return;
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') player?.play();
    });
    return () => listener.remove();
  }, [player, props.picture, props.stopped]);
  if (!player) return null;
  return (
    <VideoView
      player={player}
      style={StyleSheet.absoluteFill}
      contentFit="contain"
      // Android's other surface is black before the first frame, and has square corners.
      surfaceType={props.picture ? 'textureView' : 'surfaceView'}
      nativeControls={!props.picture}
      fullscreenOptions={{ enable: !props.picture }}
      allowsPictureInPicture={false}
    />
  );
}

export const Video = (props: VideoProps) => <Player key={props.source} {...props} />;
