/** Asked when a form with a person in it is left. */
export const PERSONA_SIN_GUARDAR = {
  title: 'Salir sin guardar',
  text: 'Los datos de esta persona aún no están guardados: si sales, se pueden perder.',
};
