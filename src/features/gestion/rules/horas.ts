import { contar } from '@/shared/format/texto';

const ALTO_BARRA = 110;

/** The busiest month fills the chart; one without hours still has a bar to tap. */
export function altosDeBarras(totales: number[]): number[] {
  const tope = Math.max(1, ...totales);
  return totales.map((total) => Math.max(4, Math.round((total / tope) * ALTO_BARRA)));
}

/** What the office should look into before it pays the total. */
export function avisosDelMes(sinFirma: number, sinDuracion: number): string[] {
  return [
    sinFirma > 0 &&
      `${contar(sinFirma, 'clase dada', 'clases dadas')} sin firma del alumno (computan; refirmar)`,
    sinDuracion > 0 &&
      `${contar(sinDuracion, 'sesión firmada', 'sesiones firmadas')} sin duración (no computan)`,
  ].filter((aviso) => aviso !== false);
}
