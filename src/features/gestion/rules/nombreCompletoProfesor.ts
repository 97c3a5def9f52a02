/** Some records hold the surnames in the name too: they are not said twice. */
export function nombreCompletoProfesor(nombre: string | null, apellidos: string | null): string {
  const [delante, detras] = [nombre?.trim() ?? '', apellidos?.trim() ?? ''];
  return delante.toUpperCase().endsWith(detras.toUpperCase()) ? delante : `${delante} ${detras}`.trim();
}
