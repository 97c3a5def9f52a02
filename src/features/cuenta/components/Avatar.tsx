import { StyleSheet, View } from 'react-native';

import { Imagen } from '@/shared/ui/Imagen';
import { KovriColors } from '@/shared/ui/KovriColors';
import { Text } from '@/shared/ui/Text';
import { tone } from '@/shared/ui/tokens';

interface AvatarProps {
  foto: string | null;
  inicial: string;
  size: number;
}

export function Avatar({ foto, inicial, size }: AvatarProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.circle, circle, foto ? styles.ring : styles.full]}>
      {foto ? (
        <Imagen source={{ uri: foto }} style={styles.photo} contentFit="cover" />
      ) : (
        <Text strong tone="white" variant={size > 44 ? 'title' : 'headline'} maxFontSizeMultiplier={1.2}>
          {inicial}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: { borderWidth: 2, borderColor: KovriColors.blue, backgroundColor: tone.white },
  full: { backgroundColor: KovriColors.blue },
  photo: { width: '100%', height: '100%', borderRadius: 999 },
});
