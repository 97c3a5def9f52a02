/** The screens that wait for their area, by route. Whoever builds one takes it out of this list. */
export const paginasPendientes = {
  inicio: 'Resumen',
  panel: 'Panel',
  registro: 'Completa tu registro',
  'alumno/nuevo': 'Nuevo alumno',
  'fichaje-profesor': 'Fichaje',
  'mi-jornada': 'Mi jornada',
  'gestoria/tramite/[id]/captura': 'Captura de trámite',
  kiosko: 'Kiosko',
  emparejar: 'Emparejar el kiosko',
};
