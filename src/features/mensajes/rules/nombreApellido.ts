/** "Lucía Marín" for "LUCÍA MARÍN SOTO". */
export function nombreApellido(nombre: string | null | undefined): string {
  const palabras = (nombre ?? '').split(/\s+/).filter(Boolean).slice(0, 2);
  return (
    palabras.map((una) => una.charAt(0).toUpperCase() + una.slice(1).toLowerCase()).join(' ') || 'Alumno'
  );
}
