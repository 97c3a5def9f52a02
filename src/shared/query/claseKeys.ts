/** What is known of one class beside the agenda's answers. Its route and its car's km change it from other areas. */
export const claseKeys = {
  todas: ['profesor', 'clase'],
  clase: (claseId: number) => ['profesor', 'clase', claseId],
  inicio: (claseId: number) => ['profesor', 'clase', claseId, 'inicio'],
  km: (claseId: number) => ['profesor', 'clase', claseId, 'km'],
  recorrido: (claseId: number) => ['profesor', 'clase', claseId, 'recorrido'],
};
