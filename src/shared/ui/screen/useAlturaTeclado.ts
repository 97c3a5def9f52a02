import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, type KeyboardEvent } from 'react-native';

const MARGEN_TECLADO = 8;

interface Teclado {
  height: number;
  /** Its top edge on the screen. */
  screenY: number;
  alturaPantalla: number;
}

/** Some Android keyboards report a height without the system's bar below them: the larger of both readings counts. */
export function alturaCubiertaPorTeclado({ height, screenY, alturaPantalla }: Teclado): number {
  const porAltura = Number.isFinite(height) ? height : 0;
  const porBorde = Number.isFinite(screenY) && screenY > 0 ? alturaPantalla - screenY : 0;
  const cubierta = Math.max(porAltura, porBorde);
  return cubierta > 0 ? Math.round(cubierta + MARGEN_TECLADO) : 0;
}

/** How much of the screen the keyboard covers. `Pantalla` and `Hoja` make room for it by themselves. */
export function useAlturaTeclado(): number {
  const [altura, setAltura] = useState(0);
  useEffect(() => {
    function medir({ endCoordinates: marco }: Partial<KeyboardEvent>) {
      const alturaPantalla = Dimensions.get('screen').height;
      setAltura(
        alturaCubiertaPorTeclado({
          height: marco?.height ?? 0,
          screenY: marco?.screenY ?? 0,
          alturaPantalla,
        }),
      );
    }
    const listeners = [
      Keyboard.addListener('keyboardDidShow', medir),
      Keyboard.addListener('keyboardDidChangeFrame', medir),
      Keyboard.addListener('keyboardDidHide', () => setAltura(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return altura;
}
