/** The screens that wait for their area, by route. Whoever builds one takes it out of this list. */
export const paginasPendientes = {
  login: 'Acceder',
  'seleccionar-identidad': 'Elige tu perfil',
  inicio: 'Inicio',
  resumen: 'Resumen',
  aprende: 'Aprende',
  panel: 'Panel',
  practicar: 'Practicar',
  registro: 'Completa tu registro',
  'wrong-app': 'Esta no es tu app',
};
