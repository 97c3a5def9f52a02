/** A phone holds all code from the start: only a browser has scripts to fetch (the `.web` file). */
export function preloadHome() {}
