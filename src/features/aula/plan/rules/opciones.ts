/**
 * Holds the onboarding questions with their possible answers, and turns a code back into the words
 * of its option. The four option lists are each used twice: STEPS pairs them with a question, in
 * the order of the array, and GRUPOS files them by group for labelDe. Codes are what gets
 * compared, labels are what gets read.
 */
export interface OpcionPlan {
  code: string;
  label: string;
  /** Choosing it asks for the exam date instead of moving on. */
  requiereFecha?: true;
}

/**
 * Three of these codes are also keys of LINEAS in preparacion.ts, so they have to change together;
 * mi_ritmo has no entry there and gets the default line.
 */
export const OBJETIVO_OPCIONES: OpcionPlan[] = [
  { code: 'fecha_examen', label: 'Tengo fecha de examen 📅', requiereFecha: true },
  { code: 'cuanto_antes', label: 'Cuanto antes' },
  { code: 'dos_meses', label: 'En 1-2 meses' },
  { code: 'mi_ritmo', label: 'A mi ritmo' },
];

export const EXPERIENCIA_OPCIONES: OpcionPlan[] = [
  { code: 'cero', label: 'Empiezo de cero' },
  { code: 'algo', label: 'He estudiado algo' },
  { code: 'repito', label: 'Ya me he examinado / repito' },
];

export const METODO_OPCIONES: OpcionPlan[] = [
  { code: 'tests', label: 'Tests tipo examen' },
  { code: 'variado', label: 'Variado (tests + flashcards + retos)' },
  { code: 'plan', label: 'Lo que recomiende el plan' },
];

export const TIEMPO_OPCIONES: OpcionPlan[] = [
  { code: 'corto', label: '10-15 min' },
  { code: 'medio', label: '~30 min' },
  { code: 'largo', label: '1 hora o más' },
];

const GRUPOS = {
  objetivo: OBJETIVO_OPCIONES,
  experiencia: EXPERIENCIA_OPCIONES,
  metodo: METODO_OPCIONES,
  tiempo: TIEMPO_OPCIONES,
};

/**
 * Follows the keys of GRUPOS, so a new group widens the type by itself, and labelDe finds a list
 * for whatever group it accepts.
 */
export type GrupoPlan = keyof typeof GRUPOS;

/** What the student answered, in words; null for a code that no option has. */
export const labelDe = (grupo: GrupoPlan, code: string | null | undefined): string | null =>
  GRUPOS[grupo].find((opcion) => opcion.code === code)?.label ?? null;

interface PasoPlan {
  grupo: GrupoPlan;
  q: string;
  sub?: string;
  opts: OpcionPlan[];
}

export const STEPS: PasoPlan[] = [
  {
    grupo: 'objetivo',
    q: '¿Para cuándo quieres aprobar?',
    sub: '¡Hola! Soy Pumo 👋 Te armo el plan',
    opts: OBJETIVO_OPCIONES,
  },
  { grupo: 'experiencia', q: '¿Qué experiencia tienes con el teórico?', opts: EXPERIENCIA_OPCIONES },
  { grupo: 'metodo', q: '¿Cómo prefieres estudiar?', opts: METODO_OPCIONES },
  { grupo: 'tiempo', q: '¿Cuánto tiempo tienes al día?', opts: TIEMPO_OPCIONES },
];
