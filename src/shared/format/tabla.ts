/** The entry for a key that came from outside, which may be any text: "constructor" finds nothing. */
export const enTabla = <Tabla extends object>(tabla: Tabla, clave: string | null | undefined) =>
  clave && Object.hasOwn(tabla, clave) ? tabla[clave as keyof Tabla] : undefined;
