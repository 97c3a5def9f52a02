import { View } from 'react-native';

import { Video, videoPresent } from '@/shared/native-safe/video';

interface MascotaProps {
  /** Every mood shows the same greeting so far. */
  mood?: 'saluda' | 'idle' | 'celebra' | 'pregunta';
  height?: number;
}

/** Pumo says hello. A build that plays no videos keeps his place free. */
export function Mascota({ height = 200 }: MascotaProps) {
  return (
    <View style={{ width: Math.round(height * 0.5625), height, borderRadius: 16, overflow: 'hidden' }}>
      {videoPresent() && <Video source={require('@assets/videos/pumo_saludo.mp4')} picture />}
    </View>
  );
}
