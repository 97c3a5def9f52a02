/** Every area of src/features. Each imports only those before it: move a rung when it proves wrong, add no exception. */
export const AREAS = [
  // everybody
  ...['acceso', 'cuenta', 'identity-scan', 'captura-enlace'],
  // students
  ...['aula/base', 'aula/tests', 'aula/flashcards', 'aula/plan', 'aula/curso'],
  // instructors
  ...['vehiculos', 'recorrido', 'agenda', 'clase', 'bolsa', 'alumnos', 'mensajes', 'jornada', 'profesor'],
  // courses
  ...['asistencia', 'fichaje', 'kiosko'],
  // office
  ...['contactos', 'alta', 'recibos', 'gestoria', 'gestion'],
  // finance
  ...['finanzas/base', 'finanzas/compras', 'finanzas/ventas', 'finanzas/terceros', 'finanzas/bancos'],
  // development
  'galeria',
];

/** The folders of src/shared, under the same rule. */
export const SHARED = [
  'format',
  'native-safe',
  'api',
  'storage',
  'query',
  'edition',
  'session',
  'hooks',
  'ui',
  'offline',
  'navigation',
  'ota',
  'push',
  'root',
];
