/** The screens that wait for their area, by route. Whoever builds one takes it out of this list. */
export const paginasPendientes = {
  inicio: 'Inicio',
  resumen: 'Resumen',
  aprende: 'Aprende',
  panel: 'Panel',
  practicar: 'Practicar',
  registro: 'Completa tu registro',
};
