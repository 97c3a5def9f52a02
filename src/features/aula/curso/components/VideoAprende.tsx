/*
 * Shows a video in a 16:9 frame, or a sentence in the same frame when videoPresent() says it
 * cannot be played.
 */
import { useIsFocused } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Video, videoPresent } from '@/shared/native-safe/video';
import { Text } from '@/shared/ui/basics/Text';
import { radius, space } from '@/shared/ui/theme/tokens';

export function VideoAprende({ uri }: { uri: string }) {
  // A screen stays mounted when another is pushed over it in a stack, so unmounting cannot be
  // relied on to stop the playback. Losing focus does it here.
  const aLaVista = useIsFocused();
  return (
    <View style={styles.frame}>
      {videoPresent() ? (
        <Video source={uri} stopped={!aLaVista} />
      ) : (
        <Text tone="white" style={styles.text}>
          Este dispositivo no puede reproducir el vídeo.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    justifyContent: 'center',
    width: '100%',
    aspectRatio: 16 / 9,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: '#000',
  },
  text: { padding: space.l, textAlign: 'center' },
});
