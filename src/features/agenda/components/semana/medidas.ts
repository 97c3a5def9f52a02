/** The width of the hours beside the days. In height, one point of the grid is one minute. */
export const ANCHO_HORAS = 34;
