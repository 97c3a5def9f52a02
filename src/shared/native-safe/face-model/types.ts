export interface FaceModel {
  /**
   * The embedding of a face with a fifth of margin on each side: 112 × 112 pixels, row by row, red, green and blue,
   * each from about -1 to 1. Empty when the network gave nothing.
   */
  embed(face: Float32Array): Promise<Float32Array>;
}

/** Loads the network anew: whoever asks keeps it. Rejects with the runtime's own error. */
export type LoadFaceModel = () => Promise<FaceModel>;
