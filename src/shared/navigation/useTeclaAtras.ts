import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { BackHandler, Platform } from 'react-native';

/** What Android's back key does while the screen is in front. Sheets and dialogs take the key before it. */
export function useTeclaAtras(alPulsar: () => void) {
  useFocusEffect(
    useCallback(() => {
      if (Platform.OS !== 'android') return;
      const tecla = BackHandler.addEventListener('hardwareBackPress', () => {
        alPulsar();
        return true;
      });
      return () => tecla.remove();
    }, [alPulsar]),
  );
}
