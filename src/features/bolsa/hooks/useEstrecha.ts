import { useWindowDimensions } from 'react-native';

/** A small phone, on which the job board's longest rows do not fit as they are. */
export const useEstrecha = () => useWindowDimensions().width < 380;
