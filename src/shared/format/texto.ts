type Texto = string | null | undefined;

export const capitalizeFirst = (text: Texto) => (text ? text.charAt(0).toUpperCase() + text.slice(1) : '');

/** For comparing what somebody typed with a name: "MUÑOZ", "Muñoz" and "munoz" all give the last. */
export const normalizaBusqueda = (text: Texto) =>
  (text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** *****678Z */
export function maskDni(dni: Texto): string {
  const limpio = (dni ?? '').replace(/\s/g, '').toUpperCase();
  return limpio.slice(-4).padStart(limpio.length, '*');
}

/** "1 clase", "2 clases" */
export const contar = (cuantos: number, uno: string, varios = `${uno}s`) =>
  `${cuantos} ${cuantos === 1 ? uno : varios}`;

/** The parts that there are, with `entre` between them. */
export const juntar = (entre: string, ...partes: (Texto | false)[]) => partes.filter(Boolean).join(entre);

/** "09:45 · 4821 KLM": the parts that there are, with a dot between them. */
export const unir = (...partes: (Texto | false)[]) => juntar(' · ', ...partes);

/** A name before a full stop: "Vial del Norte, S.L." brings its own. */
export const antePunto = (nombre: string) => nombre.replace(/\.$/, '');

/** "LM" for Lucía Marín Soto, "?" for nobody. */
export function iniciales(nombre: Texto): string {
  const palabras = (nombre ?? '').trim().split(/\s+/).slice(0, 2);
  return palabras.map((palabra) => palabra.charAt(0).toUpperCase()).join('') || '?';
}
