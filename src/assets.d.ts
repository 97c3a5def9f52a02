/**
 * Types the default import of font, image and model files for TypeScript.
 */
declare module '*.ttf' {
  const asset: number;
  export default asset;
}
declare module '*.png' {
  // The import stays inline because one at the top would make this file a module and end its
  // global declarations.
  const source: import('react-native').ImageSourcePropType;
  export default source;
}
declare module '*.tflite' {
  const asset: number;
  export default asset;
}
