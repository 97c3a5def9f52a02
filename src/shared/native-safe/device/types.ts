export interface Device {
  /** The model's name, as "Pixel 8"; null when the device does not tell. */
  model: string | null;
}
