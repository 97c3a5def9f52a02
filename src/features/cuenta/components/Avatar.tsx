import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { tone } from '@/shared/ui/theme/tokens';

interface AvatarProps {
  foto: string | null;
  inicial: string;
  size: number;
}

/** The photo, or the initial where there is none or the phone cannot draw it. */
export function Avatar({ foto, inicial, size }: AvatarProps) {
  const [rota, setRota] = useState<string | null>(null);
  const visible = foto !== rota ? foto : null;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.circle, circle, visible ? styles.ring : styles.full]}>
      {visible ? (
        <Imagen
          source={{ uri: visible }}
          style={styles.photo}
          contentFit="cover"
          onError={() => setRota(visible)}
        />
      ) : (
        <Text strong tone="white" variant={size > 44 ? 'title' : 'headline'} maxFontSizeMultiplier={1.2}>
          {inicial}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A browser would drag the picture away where the avatar waits for a swipe.
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  ring: { borderWidth: 2, borderColor: KovriColors.blue, backgroundColor: tone.white },
  full: { backgroundColor: KovriColors.blue },
  photo: { width: '100%', height: '100%', borderRadius: 999 },
});
