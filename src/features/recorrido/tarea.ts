/** The phone knows the background task by this name, also between two runs of the app. */
export const RECORRIDO_TASK = 'kovri-recorrido-clase';
