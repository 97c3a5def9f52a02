import type { RefObject } from 'react';
import type { View } from 'react-native';

type TurnoTeclado = (layer: RefObject<View | null>, covered: boolean, isGuest: boolean) => void;

/** Only a browser has to be told which layer the keyboard belongs to. */
export const useTurnoTeclado: TurnoTeclado = () => {};
