/** The screens that wait for their area, by route. Whoever builds one takes it out of this list. */
export const paginasPendientes = {
  panel: 'Panel',
};
